/*
 * Prepares event parameters in two ways. For Firebase, `buildFirebaseEventParameter` and
 * `buildRecord` call each other down through arrays and records, trimming on the way. Events from
 * web pages are instead flattened one level deep, with nested values turned into JSON.
 */
import { Logger } from '#/base/Logger';
import { getSnakeCase } from '#/base/name-case';
import type { EventParams } from './AnalyticsMember';
import { Crashlytics } from './Crashlytics';

/**
 * Event names over this length are refused, whereas parameter names are cut to it.
 */
const NAME_LIMIT = 40;
const VALUE_LIMIT = 100;

const isNested = (value: unknown): value is object => typeof value === 'object' && value !== null;

export function validateFirebaseEventName(name: string): boolean {
  if (name.length <= NAME_LIMIT) return true;
  Logger.error(`[Analytics] '${name}' 이벤트 길이 제한 ${NAME_LIMIT}자 (${name.length}자)를 초과했습니다.`);
  return false;
}

/** Decodes a text if possible, since callers pass on encoded texts from links. */
function decodeText(text: string): string {
  try {
    // Throws on a stray percent sign, as in '100%', which is then kept unchanged.
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function buildRecord(record: object): EventParams {
  const built: [string, unknown][] = [];
  for (const [key, value] of Object.entries(record)) {
    if (key) {
      // Cut after the conversion, because the added underscores lengthen the name. If two keys end
      // up equal, the later one wins.
      built.push([getSnakeCase(key).slice(0, NAME_LIMIT), buildFirebaseEventParameter(value)]);
      continue;
    }
    // Just this entry is left out; the rest of the record is still built.
    Logger.error(`[Analytics] 파라미터 키가 빈문자열이 입력되었습니다. (${Object.entries(record).join()})`);
    Crashlytics.nonFatal({ params: record }, 'Invalid Firebase Event Parameter Name (Empty String)');
  }
  return Object.fromEntries(built);
}

/** Trims names and values, nested ones too, to what Firebase takes. */
export function buildFirebaseEventParameter(value: unknown): any {
  if (Array.isArray(value)) return value.map(buildFirebaseEventParameter);
  if (isNested(value)) return buildRecord(value);
  // Decoded before the cut, which could otherwise split an escape such as '%EA' and make the whole
  // text undecodable.
  if (typeof value === 'string') return decodeText(value).slice(0, VALUE_LIMIT);
  if (typeof value === 'number') return Number(String(value).slice(0, VALUE_LIMIT));
  return value;
}

/** Turns nested values into JSON texts, for events from web pages. */
export function convertLogParamsToFlat(params: EventParams, callerName: string): EventParams {
  const entries = Object.entries(params);
  // Empty arrays don't count as suspicious, and the result is the same with or without the report.
  if (entries.some(([, value]) => isNested(value) && !Array.isArray(value) && Object.keys(value).length === 0)) {
    Crashlytics.nonFatal({ params }, `Invalid Params (${callerName}.logEvent)`);
  }
  return Object.fromEntries(entries.map(([key, value]) => [key, isNested(value) ? JSON.stringify(value) : value]));
}

/**
 * Null is not nested, so it stays; arrays and records go.
 */
export const removeNestedValues = (record: EventParams): EventParams =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => !isNested(value)));
