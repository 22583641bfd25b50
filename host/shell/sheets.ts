import { state } from '../phone/memory';

export interface Choice<Value> {
  label: string;
  detail?: string;
  value: Value;
  isDangerous?: boolean;
}

export interface Sheet {
  id: number;
  /** An alert is in the middle of the screen, a sheet at its bottom. */
  look: 'sheet' | 'alert';
  title: string;
  message?: string;
  choices: Choice<unknown>[];
  /** A text field whose text becomes the answer. `isSecret` hides what is typed. */
  input?: { label: string; isSecret?: boolean };
  /** Label of the cancel button. Without one, the sheet can't be dismissed. */
  cancel?: string;
  answer(value: unknown): void;
}

export const sheets = state<Sheet[]>([]);

let count = 0;

export function present<Value>(sheet: Partial<Omit<Sheet, 'choices'>> & { title: string; choices?: Choice<Value>[] }) {
  return new Promise<Value | null>(resolve => {
    const id = (count += 1);
    const answer = (value: unknown) => {
      sheets.set(sheets.get().filter(shown => shown.id !== id));
      resolve(value as Value | null);
    };
    sheets.set([...sheets.get(), { look: 'sheet', choices: [], cancel: '취소', ...sheet, id, answer }]);
  });
}

export const confirm = async (title: string, message?: string, accept = '확인'): Promise<boolean> =>
  (await present({ title, message, choices: [{ label: accept, value: true }] })) === true;
