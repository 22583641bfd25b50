// What the phone's JavaScript engine provides before any module runs.
Object.assign(globalThis, { __DEV__: import.meta.env.DEV, global: globalThis });

// Each test file gets a phone that was never used.
if (import.meta.env.MODE === 'test') localStorage.clear();
