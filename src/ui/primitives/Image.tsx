import { NavigationContext } from '@react-navigation/native';
import { memo, useContext, useEffect, useRef, useState } from 'react';
import { Image as ToolkitImage, type ImageProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { normalizeImageUrl } from '#/addresses/urls';
import { VizeDezoz } from '#/ui/theme/colours';
import { onNetworkReturn } from '../network-error/on-network-return';
import { ThemedView } from './ThemedView';

interface Props extends Pick<ImageProps, 'blurRadius' | 'onLoad' | 'onLoadEnd' | 'resizeMode' | 'style'> {
  /** Whether a blurred picture gets the pale overlay of hidden pictures. */
  isPaled?: boolean;
  src?: string | null;
  tintColor?: string;
}

/**
 * A picture from the store. Its request is cancelled while the user is on another screen. A failed picture is requested
 * again on return, or when the phone is back online.
 */
export const Image = memo(function Image({ blurRadius, isPaled = true, onLoad, onLoadEnd, resizeMode, src, style, tintColor }: Props) {
  const navigation = useContext(NavigationContext);
  const [isWanted, setIsWanted] = useState(true);
  const [failedSrc, setFailedSrc] = useState<string | null>();
  const isLoaded = useRef(false);
  const isFailed = Boolean(src) && failedSrc === src;

  useEffect(() => {
    const removers = [
      navigation?.addListener('focus', () => {
        setIsWanted(true);
        setFailedSrc(undefined);
      }),
      navigation?.addListener('blur', () => setIsWanted(isLoaded.current)),
    ];
    return () => removers.forEach(remove => remove?.());
  }, [navigation]);

  useEffect(() => {
    if (isFailed) return onNetworkReturn(() => setFailedSrc(undefined));
  }, [isFailed]);

  const uri = isWanted && !isFailed && src ? normalizeImageUrl(src) : undefined;
  const picture = (
    <ToolkitImage
      source={{ uri }}
      blurRadius={blurRadius}
      fadeDuration={75}
      resizeMode={resizeMode}
      style={[style, blurRadius ? styles.blurred : null, tintColor ? { tintColor } : null]}
      onLoad={event => {
        // Android loads a transparent picture if it gets no address.
        if (!uri) return;
        isLoaded.current = true;
        onLoad?.(event);
      }}
      onError={() => setFailedSrc(src)}
      onLoadEnd={onLoadEnd}
    />
  );
  if (!blurRadius || !isPaled) return picture;
  return (
    <>
      {picture}
      <ThemedView themeColor={VizeDezoz.dimThumbBlured} style={[style as StyleProp<ViewStyle>, styles.blurred]} />
    </>
  );
});

const styles = StyleSheet.create({
  blurred: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', overflow: 'hidden' },
});
