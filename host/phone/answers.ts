/** Answers set by hand, for native modules, system dialogs and vendor packages. */

type Method = (...args: any[]) => unknown;

const answers = new Map<string, unknown>();
const known = new Set<string>();
const keyOf = (owner: string, name: string) => `${owner}.${name}`;

export const isAnswerable = (owner: string, name: string): void => void known.add(keyOf(owner, name));

export const answerable = (): string[] => [...known].toSorted();

/** Sets a value, a function of the arguments, or a rejected promise. Without `answer`, restores the default. */
export function setAnswer(owner: string, name: string, ...answer: [] | [unknown]): void {
  const key = keyOf(owner, name);
  if (!known.has(key)) throw new Error(`The phone has no ${key}`);
  if (answer.length === 0) return void answers.delete(key);
  // A rejected answer must not count as unhandled before its method is called.
  if (answer[0] instanceof Promise) answer[0].catch(() => {});
  answers.set(key, answer[0]);
}

export const clearAnswers = (): void => answers.clear();

export const constantOf = (owner: string, name: string, own: () => unknown): unknown =>
  answers.has(keyOf(owner, name)) ? answers.get(keyOf(owner, name)) : own();

export function answerOf(owner: string, name: string, args: unknown[], own: Method): unknown {
  const answer = constantOf(owner, name, () => own);
  return typeof answer === 'function' ? (answer as Method)(...args) : answer;
}
