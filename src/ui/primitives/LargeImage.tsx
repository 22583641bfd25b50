import type { View, ViewProps } from 'react-native';
import { normalizeImageUrl } from '#/addresses/urls';
import { hostModule, hostView } from '#/bridges/host-module';
import { withMemoRef } from './withMemoRef';

interface Props extends ViewProps {
  url?: string;
}

const NativeLargeImage = hostView('RNLargeImageView');

const LargeImageView = withMemoRef<View, Props>(function LargeImage({ url = '', ...props }, ref) {
  return <NativeLargeImage {...props} ref={ref as never} url={normalizeImageUrl(url)} />;
});

/** A picture too large for the toolkit, rendered by a native view. */
export const LargeImage = Object.assign(LargeImageView, {
  /** Returns the size at which to render the picture for a width. */
  getSize: (url: string, options: { width: number }): Promise<{ width?: number; height?: number }> =>
    hostModule('RNLargeImageLoader').getSize(url, options),
});
