// Globals that a phone's JavaScript engine provides before any module runs.
Object.assign(globalThis, { __DEV__: import.meta.env.DEV, global: globalThis });

// Each test file starts with an unused phone.
if (import.meta.env.MODE === 'test') localStorage.clear();
