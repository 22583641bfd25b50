import type { CoverSize } from '#/api/resource-book';

const MOST = { height: 145, width: 140 };

/** Shrinks a wide picture to the maximum width, any other to the maximum height. A small one keeps its size. */
export function fitCover({ height, width }: CoverSize): CoverSize {
  if (width > height && width > MOST.width) return { height: (height * MOST.width) / width, width: MOST.width };
  if (height > MOST.height) return { height: MOST.height, width: (width * MOST.height) / height };
  return { height, width };
}
