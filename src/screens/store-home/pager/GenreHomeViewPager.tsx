import { withMemoRef } from '#/ui/primitives/withMemoRef';
import type { GenreHomeViewPagerHandle, GenreHomeViewPagerProps } from './pager-props';

export const GenreHomeViewPager = withMemoRef<GenreHomeViewPagerHandle, GenreHomeViewPagerProps>(function GenreHomeViewPager() {
  return null;
});
