export * from './account';
export * from './enums';
export * from './followed-titles';
export * from './goods-and-wishes';
export type { Pages } from './operation-hooks';
export * from './recently-read';
export type * from './selections';
export * from './store-lists';
