/*
 * Validates the GraphQL documents exported by the modules of this folder against the store's
 * schema, without sending a request, and checks the spelling of two enumeration values. The
 * modules are found by a glob, so a new one is covered without being listed here.
 */
import { buildSchema, parse, type OperationDefinitionNode, validate } from 'graphql';
import { expect, test, vi } from 'vitest';
import { SCHEMA_TEXT } from '../../../store-server/graphql/schema-text.ts';
import { AdultVerificationStatus, OwnershipType } from './enums';

vi.mock('#/api/GraphQLApi', () => ({ fetcher: vi.fn() }));

const modules = import.meta.glob<Record<string, unknown>>(['./*.ts', '!./*.test.ts'], { eager: true });
const documents = Object.values(modules)
  .flatMap(Object.entries)
  .filter((entry): entry is [string, string] => entry[0].endsWith('Document'));

test.each(documents)('%s is valid against the store schema and named after its operation', (name, text) => {
  const document = parse(text);
  expect(validate(buildSchema(SCHEMA_TEXT), document).map(error => error.message)).toEqual([]);
  const [operation] = document.definitions as OperationDefinitionNode[];
  // Case is ignored because some operations, such as `recentReadFilter`, start with a small
  // letter.
  expect(operation!.name!.value.toLowerCase()).toBe(name.replace('Document', '').toLowerCase());
});

test('enumeration values are spelled as the server does', () => {
  expect(AdultVerificationStatus.NotVerified).toBe('NOT_VERIFIED');
  expect(OwnershipType.Freerent).toBe('FREERENT');
});
