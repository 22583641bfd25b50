/** Markup that is safe to put into a page as it is. */
export class Markup {
  constructor(readonly text: string) {}
}

type Value = Markup | string | number | null | undefined | false | readonly Value[];

const ESCAPES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

function toText(value: Value): string {
  if (value instanceof Markup) return value.text;
  if (Array.isArray(value)) return value.map(toText).join('');
  if (value === null || value === undefined || value === false) return '';
  return String(value).replace(/[&<>"']/g, sign => ESCAPES[sign]!);
}

/** Everything put into the template is escaped, unless it is markup itself. */
export const html = (strings: TemplateStringsArray, ...values: Value[]) =>
  new Markup(strings.reduce((text, string, index) => text + toText(values[index - 1]) + string));

/** Encodes data as JSON that is safe inside a script. */
export const data = (value: unknown) => new Markup(JSON.stringify(value).replace(/</g, '\\u003c'));

export const won = (amount: number) => `${amount.toLocaleString('ko-KR')}원`;
