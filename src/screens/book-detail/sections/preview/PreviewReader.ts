import { requireNativeComponent, type ViewProps } from 'react-native';
import type { PreviewImage } from '#/api/preview-images';

interface Props extends ViewProps {
  bookId: string;
  images: readonly PreviewImage[];
  /** Called with the page in sight. */
  onPage(event: { nativeEvent: { page: number } }): void;
}

/** Draws pictures one under the other, each as wide as itself. */
export const PreviewReader = requireNativeComponent<Props>('PreviewReader');
