import { Images } from '#/ui/images';

const IN_BARS = /^(iconTabBar|buttonCart|buttonBubble|buttonGenreCategoryList|iconPaginationSlash|iconOnePick|iconArrowDownThin9)/;

/** Preloads the icons of the app's bars. Unlike a phone, a browser would show them after the texts. */
export const loadFirstPictures = () =>
  Promise.allSettled(
    Object.entries(Images).map(async ([name, asset]) => {
      if (!IN_BARS.test(name) || !('single' in asset)) return;
      const picture = new window.Image();
      picture.src = String(asset.single);
      await picture.decode();
    }),
  );
