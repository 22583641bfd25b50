/*
 * Applies the document checks to what the folder's index exports, so it covers the names that
 * callers can import from one place.
 */
import { buildSchema, parse, type OperationDefinitionNode, validate } from 'graphql';
import { expect, test, vi } from 'vitest';
import { SCHEMA_TEXT } from '../../../store-server/graphql/schema-text.ts';
import * as graphql from './index';

vi.mock('#/api/GraphQLApi', () => ({ fetcher: vi.fn() }));

/**
 * Names ending in `FragmentDoc` don't match, which is needed because a fragment alone has no
 * operation to compare.
 */
const documents = Object.entries(graphql).filter(([name]) => name.endsWith('Document')) as [string, string][];

test.each(documents)('%s is valid against the store schema and named after its operation', (name, text) => {
  const document = parse(text);
  expect(validate(buildSchema(SCHEMA_TEXT), document).map(error => error.message)).toEqual([]);
  // Looks at the first definition, so a document has to put its operation before its fragments.
  const [operation] = document.definitions as OperationDefinitionNode[];
  expect(operation!.name!.value.toLowerCase()).toBe(name.replace('Document', '').toLowerCase());
});

test('enumeration values are spelled as the server does', () => {
  expect(graphql.AdultVerificationStatus.NotVerified).toBe('NOT_VERIFIED');
  expect(graphql.OwnershipType.Freerent).toBe('FREERENT');
});
