/** Answers set by hand, for native modules, the system's windows and vendors' packages alike. */

type Method = (...args: any[]) => unknown;

const answers = new Map<string, unknown>();
const known = new Set<string>();
const keyOf = (owner: string, name: string) => `${owner}.${name}`;

export const isAnswerable = (owner: string, name: string): void => void known.add(keyOf(owner, name));

export const answerable = (): string[] => [...known].toSorted();

/** A value, or a function of the arguments; a rejected promise is a failure. Without an answer, the phone's own again. */
export function setAnswer(owner: string, name: string, ...answer: [] | [unknown]): void {
  const key = keyOf(owner, name);
  if (!known.has(key)) throw new Error(`The phone has no ${key}`);
  if (answer.length === 0) return void answers.delete(key);
  // A failure waits here until somebody asks.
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
