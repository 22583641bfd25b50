import { isAndroid } from '#/bridges/platform';
import { Image } from '#/ui/primitives/Image';

interface Props {
  src: string;
  onLoadEnd(): void;
}

/** A blurred cover that fills its container. */
export const BlurredCover = ({ onLoadEnd, src }: Props) => (
  <Image src={src} isPaled={false} resizeMode="cover" blurRadius={isAndroid() ? 5 : 50} onLoadEnd={onLoadEnd} />
);
