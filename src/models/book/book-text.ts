import { ContentsLayoutStyle } from '#/api/book-styles';
import type { Rating } from '#/api/resource-book';
import { isString } from '#/base/value-tests';
import type { BookIntroduction } from './magic-book';

/** Returns the first author and the number of others, such as "김작가 외 2명", or every name. */
export function getAuthorNames(authors: readonly { name: string }[] = [], isShort = true): string {
  const [first, ...others] = authors;
  if (!first) return '';
  if (!isShort) return authors.map(({ name }) => name).join(', ');
  return others.length ? `${first.name} 외 ${others.length}명` : first.name;
}

/** Returns the number of votes and their mean with one decimal. */
export function getRating(ratings?: readonly Rating[] | null): { count: number; score: number } {
  const list = ratings ?? [];
  const count = list.reduce((sum, rating) => sum + rating.count, 0);
  const stars = list.reduce((sum, rating) => sum + rating.rating * rating.count, 0);
  return { count, score: count ? Math.round((stars / count) * 10) / 10 : 0 };
}

type Titles = {
  isProduct?: boolean;
  layout?: string;
  needsTitlePrefix?: boolean;
  serialTitle?: string | null;
  setTitle?: string | null;
  title: string;
  webTitle?: string | null;
};

const titledBySerial: readonly (string | undefined)[] = [ContentsLayoutStyle.WebtoonWebnovel, ContentsLayoutStyle.EBookGenre];

export function getDisplayTitle({ isProduct, layout, needsTitlePrefix, serialTitle, setTitle, title, webTitle }: Titles): string {
  if (needsTitlePrefix) return `${webTitle ? `${webTitle} ` : ''}${isProduct ? title : serialTitle || title}`;
  if (isProduct) return title;
  if (!serialTitle) return setTitle || title;
  return titledBySerial.includes(layout) ? serialTitle : title;
}

/** Keeps only the string fields of an introduction. */
export const convertIntroduction = (introduction?: object | null): BookIntroduction =>
  Object.fromEntries(Object.entries(introduction ?? {}).filter(([, value]) => isString(value)));
