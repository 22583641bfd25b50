// What the phone's JavaScript engine provides before any module runs.
Object.assign(globalThis, { __DEV__: import.meta.env.DEV, global: globalThis });
