import { testScreens } from './test-screens';

testScreens({ os: 'ios', window: 'tablet' });
