import { testScreens } from './test-screens';

testScreens({ os: 'android', window: 'phone' });
