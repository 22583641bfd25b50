/**
 * Gives every caller the same app object with fixed options.
 */
const app = { options: { appId: '1:1024:android:stand-in' } };

export const getApp = () => app;
