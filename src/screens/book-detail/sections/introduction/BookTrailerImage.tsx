import { memo, useState } from 'react';
import { useWindowInfo } from '#/context/WindowInfo';
import { LargeImage } from '#/ui/primitives/LargeImage';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useImageSize } from '#/ui/primitives/useImageSize';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  url: string;
  /** The picture is measured for the first width only, so another width needs another `key`. */
  width: number;
  minimumViewHeight?: number;
}

/** A long picture that introduces a book. */
export const BookTrailerImage = memo(function BookTrailerImage({ minimumViewHeight = 0, url, width }: Props) {
  const window = useWindowInfo();
  const [size, setSize] = useState<{ width: number; height: number }>();
  useImageSize({
    imageUrl: url,
    callback: (drawnWidth, height) => setSize({ width: drawnWidth, height }),
    options: { useLargeImage: { width } },
  });
  return (
    <ThemedView
      themeColor={size?.height ? VizeDezoz.transparent : VizeDezoz.grey100}
      style={{ height: Math.max(minimumViewHeight, size?.height || window.height) }}
    >
      {size && <LargeImage url={url} style={size} />}
    </ThemedView>
  );
});
