/**
 * Builds enumeration objects from member names: `schemaEnum` computes the strings at run time,
 * while `UpperSnake` derives the same strings for the compiler.
 */
type Letter =
  | 'a'
  | 'b'
  | 'c'
  | 'd'
  | 'e'
  | 'f'
  | 'g'
  | 'h'
  | 'i'
  | 'j'
  | 'k'
  | 'l'
  | 'm'
  | 'n'
  | 'o'
  | 'p'
  | 'q'
  | 'r'
  | 's'
  | 't'
  | 'u'
  | 'v'
  | 'w'
  | 'x'
  | 'y'
  | 'z';

/** Turns "NotVerified" into "NOT_VERIFIED". Tail recursion keeps long names within the compiler's depth limit. */
type UpperSnake<Name extends string, Before extends string = '', Done extends string = ''> = Name extends `${infer Char}${infer Rest}`
  ? UpperSnake<Rest, Char, `${Done}${Char extends Uppercase<Letter> ? (Before extends Letter ? '_' : '') : ''}${Uppercase<Char>}`>
  : Done;

/**
 * The pattern and `UpperSnake` must split names alike, because the cast would hide a difference.
 * Both put an underscore only between a lower-case letter and a capital, so 'Female_10S' gives
 * 'FEMALE_10S'.
 */
export const schemaEnum = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, name.replace(/([a-z])([A-Z])/g, '$1_$2').toUpperCase()])) as {
    readonly [Key in Name]: UpperSnake<Key>;
  };

export type ValueOf<Enum> = Enum[keyof Enum];
