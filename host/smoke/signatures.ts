import { readFileSync } from 'node:fs';
import path from 'node:path';
import { parse } from '@babel/parser';
import type * as types from '@babel/types';

/** Reads the host contract, to check the app's native calls against it. */

const FILE = path.resolve('src/bridges/host-contract.ts');

type Type = types.TSType;
type Declaration = types.TSInterfaceDeclaration | types.TSTypeAliasDeclaration;
type Member = types.TSTypeElement & { key: types.Identifier };

const source = parse(readFileSync(FILE, 'utf8'), { sourceType: 'module', plugins: ['typescript'] });

const declarations = new Map<string, Declaration>();
for (const statement of source.program.body) {
  const declaration = statement.type === 'ExportNamedDeclaration' ? statement.declaration : statement;
  if (declaration?.type === 'TSInterfaceDeclaration' || declaration?.type === 'TSTypeAliasDeclaration') {
    declarations.set(declaration.id.name, declaration);
  }
}

function membersOf(type: Type | Declaration | undefined): Member[] {
  if (type?.type === 'TSInterfaceDeclaration') return type.body.body as Member[];
  return type?.type === 'TSTypeLiteral' ? (type.members as Member[]) : [];
}

const typeOf = (members: Member[], name: string): Type | undefined => {
  const member = members.find(({ key }) => key.name === name);
  return member?.type === 'TSPropertySignature' ? member.typeAnnotation?.typeAnnotation : undefined;
};

function fits(value: unknown, type: Type | Declaration): boolean {
  switch (type.type) {
    case 'TSStringKeyword':
      return typeof value === 'string';
    case 'TSNumberKeyword':
      return Number.isFinite(value);
    case 'TSBooleanKeyword':
      return typeof value === 'boolean';
    case 'TSNullKeyword':
    case 'TSUndefinedKeyword':
      return value === null || value === undefined;
    case 'TSObjectKeyword':
      return typeof value === 'object' && value !== null;
    case 'TSUnknownKeyword':
      return typeof value !== 'function';
    case 'TSLiteralType':
      return 'value' in type.literal && type.literal.value === value;
    case 'TSUnionType':
      return type.types.some(option => fits(value, option));
    case 'TSTypeOperator':
      return fits(value, type.typeAnnotation);
    case 'TSArrayType':
      return Array.isArray(value) && value.every(item => fits(item, type.elementType));
    case 'TSTypeReference':
      return fits(value, declarations.get((type.typeName as types.Identifier).name)!);
    case 'TSTypeAliasDeclaration':
      return fits(value, type.typeAnnotation);
    case 'TSTypeLiteral':
    case 'TSInterfaceDeclaration':
      return (
        typeof value === 'object' &&
        value !== null &&
        membersOf(type).every(member => {
          const given = (value as Record<string, unknown>)[member.key.name];
          return (given === undefined && 'optional' in member && member.optional) || fits(given, typeOf([member], member.key.name)!);
        })
      );
    default:
      throw new Error(`The contract has a kind of type that isn't read here: ${type.type}`);
  }
}

/** Returns the error of a module call or view command that breaks the host contract. */
export function faultOf(owner: string, method: string, args: unknown[]): string | undefined {
  const parts = typeOf(membersOf(declarations.get('HostModules')), owner) ?? typeOf(membersOf(declarations.get('HostViews')), owner);
  // Modules and views of packages aren't in the contract.
  if (!parts) return undefined;
  const methods = [typeOf(membersOf(parts), 'methods'), typeOf(membersOf(parts), 'commands')].flatMap(membersOf);
  const signature = methods.find(({ key }) => key.name === method);
  if (signature?.type !== 'TSMethodSignature') return `The host has no ${owner}.${method}`;
  const { parameters } = signature;
  const isRight =
    args.length === parameters.length &&
    parameters.every((parameter, index) => fits(args[index], (parameter.typeAnnotation as types.TSTypeAnnotation).typeAnnotation));
  return isRight ? undefined : `${owner}.${method} was called with ${JSON.stringify(args)}`;
}

const textsOf = (type: Type | undefined): string[] => {
  if (type?.type === 'TSUnionType') return type.types.flatMap(textsOf);
  return type?.type === 'TSLiteralType' && type.literal.type === 'StringLiteral' ? [type.literal.value] : [];
};

/** Returns an error for an event that the module doesn't list, since an iOS host refuses it. */
export function faultOfListener(module: string, event: string): string | undefined {
  const parts = membersOf(typeOf(membersOf(declarations.get('HostModules')), module));
  // Modules of packages aren't in the contract.
  if (parts.length === 0) return undefined;
  const listed = [...membersOf(typeOf(parts, 'events')).map(({ key }) => key.name), ...textsOf(typeOf(parts, 'signals'))];
  return listed.includes(event) ? undefined : `${module} has no event "${event}"`;
}

export const hostViews = (): { name: string; props: string[]; commands: string[] }[] =>
  membersOf(declarations.get('HostViews')).map(view => {
    const parts = membersOf(typeOf([view], view.key.name));
    const namesOf = (part: string) => membersOf(typeOf(parts, part)).map(({ key }) => key.name);
    return { name: view.key.name, props: namesOf('props'), commands: namesOf('commands') };
  });

/** Packages that the host must link. */
export const nativePackages = (): string[] => textsOf((declarations.get('NativePackage') as types.TSTypeAliasDeclaration).typeAnnotation);
