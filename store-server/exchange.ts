import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Account } from './accounts.ts';
import type { Service } from './control.ts';
import type { Place } from './hosts.ts';
import type { Reader } from './readers/reader.ts';
import type { World } from './world.ts';

export interface Call {
  service: Service;
  place: Place;
  host: string;
  method: string;
  path: string;
  query: Record<string, string>;
  body: unknown;
  /** Values taken from the path, by the names in the route's pattern. */
  params: Record<string, string>;
  headers: Record<string, string>;
  world: World;
  /** The signed-in user; `null` for a guest. */
  account: Account | null;
  /** Data of the signed-in user or the guest, such as owned and followed books. */
  reader: Reader;
}

export interface Answer {
  status?: number;
  /** A text or a buffer is sent as it is, anything else as JSON; undefined sends no body. */
  body?: unknown;
  headers?: Record<string, string>;
}

const LONGEST_BODY = 5_000_000;

export function readBody(request: IncomingMessage): Promise<string> {
  return new Promise((resolve, reject) => {
    const chunks: Buffer[] = [];
    let length = 0;
    request.on('data', (chunk: Buffer) => {
      length += chunk.length;
      if (length > LONGEST_BODY) request.destroy();
      else chunks.push(chunk);
    });
    request.on('end', () => resolve(Buffer.concat(chunks).toString('utf8')));
    request.on('error', reject);
    request.on('close', () => reject(new Error('The request ended early')));
  });
}

/** Parses a JSON or form body, and returns any other text unchanged. */
export function parseBody(text: string, type: string): unknown {
  if (!text) return null;
  if (type.includes('x-www-form-urlencoded') && !/^\s*[[{]/.test(text)) return Object.fromEntries(new URLSearchParams(text));
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

export function send(response: ServerResponse, { status = 200, body, headers = {} }: Answer) {
  if (response.destroyed || response.headersSent) return;
  const content = body === undefined ? '' : typeof body === 'string' || Buffer.isBuffer(body) ? body : JSON.stringify(body);
  response.statusCode = status;
  response.setHeader('Content-Type', typeof body === 'string' ? 'text/plain; charset=utf-8' : 'application/json; charset=utf-8');
  response.setHeader('Cache-Control', 'no-store');
  for (const [name, value] of Object.entries(headers)) response.setHeader(name, value);
  response.end(content);
}
