import { Image } from 'react-native-web';
import { localAddress } from '../network';
import { defineModule } from '../native/modules';

defineModule('RNLargeImageLoader', {
  ask: {
    getSize: (url: string, { width }: { width: number }) =>
      new Promise((resolve, reject) =>
        Image.getSize(
          localAddress(url),
          (ownWidth: number, ownHeight: number) => resolve({ width, height: (ownHeight * width) / ownWidth }),
          reject,
        ),
      ),
  },
});
