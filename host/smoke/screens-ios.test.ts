import { testScreens } from './test-screens';

// `npm run screens` covers the other window sizes.
testScreens({ os: 'ios', window: 'tablet' });
