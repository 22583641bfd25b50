import { createElement, type Ref, useState } from 'react';
import { Image as WebImage } from 'react-native-web';
import { pictureAddress } from '../network';
import { device } from '../phone/device';

type Source = string | number | { uri?: string } | null | undefined;
type LayoutChangeEvent = { nativeEvent: { layout: { width: number } } };
type Loaded = { nativeEvent: { nativeEvent?: Event; target?: EventTarget } };

const located = (source: Source): Source => {
  if (typeof source === 'string') return pictureAddress(source);
  if (source && typeof source === 'object' && source.uri) return { ...source, uri: pictureAddress(source.uri) };
  return source;
};

const uriOf = (source: Source) => (typeof source === 'string' ? source : typeof source === 'object' ? source?.uri : undefined);

/** Assumed width of a picture that hasn't loaded yet. */
const PICTURE_WIDTH = 1000;

const TRANSPARENT_PICTURE =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAQAAAC1HAwCAAAAC0lEQVR42mNkYAAAAAYAAjCB0C8AAAAASUVORK5CYII=';

/** Makes the edges of a blurred picture opaque: a blur mixes them with the transparency around it. */
const OPAQUE = `url('data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg"><filter id="opaque"><feComponentTransfer><feFuncA type="linear" slope="255"/></feComponentTransfer></filter></svg>',
)}#opaque')`;

/** Phones blur a picture up to its edges. The toolkit writes the result into "blur(…px)", where a second filter fits. */
const blurTo = (radius: number, scale: number) => `${device().os === 'android' ? radius * scale : radius}px) ${OPAQUE} blur(0`;

interface Props {
  blurRadius?: number;
  source?: Source;
  defaultSource?: Source;
  onLayout?: (event: LayoutChangeEvent) => void;
  onError?: (event: unknown) => void;
  onLoad?: (event: unknown) => void;
  onLoadEnd?: () => void;
  ref?: Ref<unknown>;
}

/** Android loads a transparent picture in place of a missing source, and doesn't call `onLoadEnd` after a failure. */
function asOnAndroid({ onError, onLoadEnd, source, ...props }: Props): Props {
  let hasFailed = false;
  return {
    ...props,
    source: typeof source === 'number' || uriOf(source) ? source : TRANSPARENT_PICTURE,
    onError(event) {
      hasFailed = true;
      onError?.(event);
    },
    onLoadEnd() {
      if (!hasFailed) onLoadEnd?.();
    },
  };
}

/** Replaces the browser's load event by a phone's, which has the picture's size. */
const withSize = (onLoad: NonNullable<Props['onLoad']>, source: Source) => (event: Loaded) => {
  const picture = event.nativeEvent.target as HTMLImageElement | null;
  const size = { width: picture?.naturalWidth ?? 0, height: picture?.naturalHeight ?? 0 };
  onLoad({ ...event, nativeEvent: { source: { uri: uriOf(source), ...size } } });
};

function carried(own: Props) {
  const { source, defaultSource, onLoad, ...props } = device().os === 'android' ? asOnAndroid(own) : own;
  return {
    ...props,
    source: located(source),
    defaultSource: located(defaultSource),
    onLoad: onLoad && withSize(onLoad, source),
  };
}

/** Android measures the blur radius in pixels of the picture file, whatever its size on screen. */
function BlurredImage({ blurRadius = 0, onLayout, onLoad, ...props }: Props) {
  const [width, setWidth] = useState(0);
  const [pictureWidth, setPictureWidth] = useState(PICTURE_WIDTH);
  const measured = (event: LayoutChangeEvent) => {
    setWidth(event.nativeEvent.layout.width);
    onLayout?.(event);
  };
  const loaded = (event: unknown) => {
    setPictureWidth((event as { nativeEvent: { source: { width: number } } }).nativeEvent.source.width || PICTURE_WIDTH);
    onLoad?.(event);
  };
  return createElement(WebImage, {
    ...carried({ ...props, onLoad: loaded }),
    blurRadius: blurTo(blurRadius, width / pictureWidth),
    onLayout: measured,
  });
}

type Size = (width: number, height: number) => void;

export const Image = Object.assign(
  (props: Props) => (props.blurRadius ? createElement(BlurredImage, props) : createElement(WebImage, carried(props))),
  {
    displayName: 'Image',
    getSize(uri: string, onSize?: Size, onFailure?: (error: unknown) => void) {
      const size = new Promise<{ width: number; height: number }>((resolve, reject) =>
        WebImage.getSize(
          pictureAddress(uri),
          (width: number, height: number) => resolve({ width, height }),
          () => reject(new Error(`Failed to get the size of ${uri}`)),
        ),
      );
      if (!onSize) return size;
      return void size.then(({ width, height }) => onSize(width, height), onFailure ?? (() => {}));
    },
  },
);
