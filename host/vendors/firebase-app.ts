const app = { name: '[DEFAULT]', options: { appId: '1:1024:android:stand-in', projectId: 'stand-in' } };

export const getApp = () => app;
export const getApps = () => [app];
export default { app: getApp };
