import { Images } from '#/ui/images';

const IN_BARS = /^(iconTabBar|buttonCart|buttonBubble|buttonGenreCategoryList|iconPaginationSlash|iconOnePick|iconArrowDownThin9)/;

/** Preloads the icons of the app's bars, which a browser would otherwise show after the texts. */
export const loadFirstPictures = () =>
  Promise.allSettled(
    Object.entries(Images).map(async ([name, asset]) => {
      if (!IN_BARS.test(name) || !('single' in asset)) return;
      const picture = new window.Image();
      picture.src = String(asset.single);
      await picture.decode();
    }),
  );
