/*
 * Reports an image's size scaled to a given width with its proportions kept: 800 by 4000 at width
 * 400 gives a height of 2000.
 */
import { defineModule } from '../native/modules';
import { Image } from '../toolkit/image';

defineModule('RNLargeImageLoader', {
  ask: {
    async getSize(url: string, { width }: { width: number }) {
      const own = (await Image.getSize(url))!;
      return { width, height: (own.height * width) / own.width };
    },
  },
});
