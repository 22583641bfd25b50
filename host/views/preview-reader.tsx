import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { View } from 'react-native-web';
import { Image } from '../toolkit/image';

interface Picture {
  url: string;
  width: number;
  height: number;
}

interface Props {
  bookId: string;
  images?: Picture[];
  style?: unknown;
  onPage?: (event: { nativeEvent: { page: number } }) => void;
  ref?: Ref<HTMLElement>;
}

/** Pictures one under the other, as wide as the view. It tells which one is in sight, counted from 0, while the page around it scrolls. */
export function PreviewReader({ images = [], onPage, style, ref }: Props) {
  const view = useRef<HTMLElement>(null);
  const latest = useRef(onPage);
  useEffect(() => {
    latest.current = onPage;
  });
  useImperativeHandle(ref, () => view.current!, []);
  useEffect(() => {
    const pages = [...(view.current?.children ?? [])];
    // A page is in sight when it crosses the middle of the screen.
    const watcher = new IntersectionObserver(
      entries => {
        const page = entries.find(entry => entry.isIntersecting);
        if (page) latest.current?.({ nativeEvent: { page: pages.indexOf(page.target) } });
      },
      { rootMargin: '-50% 0px' },
    );
    pages.forEach(page => watcher.observe(page));
    return () => watcher.disconnect();
  }, [images]);
  return (
    <View ref={view} style={[{ overflow: 'hidden' }, style]}>
      {images.map(({ url, width, height }) => (
        <Image key={url} source={{ uri: url }} {...{ style: { width: '100%', aspectRatio: width / height } }} />
      ))}
    </View>
  );
}
