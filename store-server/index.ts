import type { IncomingMessage, ServerResponse } from 'node:http';

type Next = (error?: unknown) => void;

export function createStore() {
  return (_request: IncomingMessage, _response: ServerResponse, next: Next) => next();
}
