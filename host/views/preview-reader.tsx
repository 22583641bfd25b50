import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { View } from 'react-native-web';
import type { HostViews } from '#/bridges/host-contract';
import { Image } from '../toolkit/image';

type Props = HostViews['PreviewReader']['props'] & { style?: unknown; ref?: Ref<HTMLElement> };

/** The stand-in store also lists each picture's address. */
type Picture = Props['images'][number] & { url: string };

/** A column of pictures. `onPage` gets the index of the visible one while the page around it scrolls. */
export function PreviewReader({ images, onPage, style, ref }: Props) {
  const view = useRef<HTMLElement>(null);
  const latest = useRef(onPage);
  useEffect(() => {
    latest.current = onPage;
  });
  useImperativeHandle(ref, () => view.current!, []);
  useEffect(() => {
    const pages = [...(view.current?.children ?? [])];
    // A picture counts as visible when it crosses the middle of the screen.
    const watcher = new IntersectionObserver(
      entries => {
        const page = entries.find(entry => entry.isIntersecting);
        if (page) latest.current({ nativeEvent: { page: pages.indexOf(page.target) } });
      },
      { rootMargin: '-50% 0px' },
    );
    pages.forEach(page => watcher.observe(page));
    return () => watcher.disconnect();
  }, [images]);
  return (
    <View ref={view} style={[{ overflow: 'hidden' }, style]}>
      {(images as readonly Picture[]).map(({ url, width, height }) => (
        <Image key={url} source={{ uri: url }} {...{ style: { width: '100%', aspectRatio: width / height } }} />
      ))}
    </View>
  );
}
