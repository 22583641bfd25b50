import { GENRE_HOME_2_DEPTH_TAB_HEIGHT, GENRE_HOME_3_DEPTH_TAB_HEIGHT } from '#/ui/layout/sizes';

/** The height of the store home's header, with or without its tab bar. */
export const getHeaderDepth = (isTabComponentVisible: boolean): number =>
  isTabComponentVisible ? GENRE_HOME_3_DEPTH_TAB_HEIGHT : GENRE_HOME_2_DEPTH_TAB_HEIGHT;
