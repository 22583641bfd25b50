/*
 * Answers a GraphQL request in two steps: the query text is parsed and validated, with the outcome
 * cached, and then executed against a root made for this call. A query that fails the first step
 * gets a 400, while errors during execution come with whatever data could be resolved and the
 * default status.
 */
import { buildSchema, execute, GraphQLError, parse, validate, type DocumentNode, type GraphQLSchema } from 'graphql';
import type { Answer, Call } from '../exchange.ts';
import { createRoot } from './root.ts';
import { SCHEMA_TEXT } from './schema-text.ts';

/**
 * Built on first use. `answerGraphQl` relies on `prepare` having run first; a cached text implies
 * that the schema exists.
 */
let schema: GraphQLSchema | undefined;

type Prepared = { document: DocumentNode } | { errors: readonly GraphQLError[] };

/** Parsed documents, cached since the app sends the same few again and again. */
const prepared = new Map<string, Prepared>();

function prepare(text: string): Prepared {
  const known = prepared.get(text);
  if (known) return known;
  schema ??= buildSchema(SCHEMA_TEXT);
  let result: Prepared;
  try {
    const document = parse(text);
    const errors = validate(schema, document);
    result = errors.length ? { errors } : { document };
  } catch (error) {
    // Syntax errors become part of the response; anything else is a bug and must surface.
    if (!(error instanceof GraphQLError)) throw error;
    result = { errors: [error] };
  }
  // Failures are cached too. Once 200 texts are stored, new ones are prepared on every request.
  if (prepared.size < 200) prepared.set(text, result);
  return result;
}

/**
 * The error's own `extensions` come last, so a code such as UNAUTHENTICATED replaces the default
 * one.
 */
const refusal = (errors: readonly GraphQLError[]) =>
  errors.map(({ message, extensions }) => ({ message, extensions: { code: 'GRAPHQL_VALIDATION_FAILED', ...extensions } }));

export const operationNameOf = (body: unknown) => {
  const query = (body as { query?: unknown } | null)?.query;
  // `query Me { … }` gives "Me"; a query without a name gives `undefined`.
  return typeof query === 'string' ? /\b(?:query|mutation)\s+(\w+)/.exec(query)?.[1] : undefined;
};

export async function answerGraphQl(call: Call): Promise<Answer> {
  const { query, variables } = (call.body ?? {}) as { query?: unknown; variables?: unknown };
  if (typeof query !== 'string')
    return { status: 400, body: { errors: [{ message: 'query가 필요합니다.', extensions: { code: 'BAD_REQUEST' } }] } };
  const ready = prepare(query);
  if ('errors' in ready) return { status: 400, body: { errors: refusal(ready.errors) } };
  const result = await execute({
    schema: schema!,
    document: ready.document,
    rootValue: createRoot(call),
    variableValues: variables && typeof variables === 'object' ? { ...variables } : undefined,
  });
  return { body: result.errors ? { data: result.data ?? null, errors: refusal(result.errors) } : { data: result.data } };
}
