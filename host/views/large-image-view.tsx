/*
 * Draws a picture scaled to fit whole inside its view, or no picture without an address.
 */
import { Image } from '../toolkit/image';

interface Props {
  url?: string;
  style?: unknown;
}

export const LargeImageView = ({ url, ...props }: Props) => (
  <Image {...props} {...{ resizeMode: 'contain' }} source={url ? { uri: url } : null} />
);
