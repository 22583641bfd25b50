import { isAndroid } from '#/bridges/platform';
import { Image } from '#/ui/primitives/Image';

interface Props {
  src: string;
  onLoadEnd(): void;
}

/** Fills the box it stands in. */
export const BlurredCover = ({ onLoadEnd, src }: Props) => (
  <Image src={src} isPaled={false} resizeMode="cover" blurRadius={isAndroid() ? 5 : 50} onLoadEnd={onLoadEnd} />
);
