import type { CoverSize } from '#/api/resource-book';

const MOST = { height: 145, width: 140 };

/** A wide picture keeps to the width, any other to the height; a small one stays as it is. */
export function fitCover({ height, width }: CoverSize): CoverSize {
  if (width > height && width > MOST.width) return { height: (height * MOST.width) / width, width: MOST.width };
  if (height > MOST.height) return { height: MOST.height, width: (width * MOST.height) / height };
  return { height, width };
}
