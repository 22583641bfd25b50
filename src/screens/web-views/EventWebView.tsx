import { StyleSheet } from 'react-native';
import { useRouteParams } from '#/context/route';
import { Images } from '#/ui/images';
import { KeyboardAvoidingView } from '#/ui/primitives/KeyboardAvoidingView';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { VizeDezoz } from '#/ui/theme/colours';
import { WebView } from '#/web-view/WebView';
import { useEventWebView } from './useEventWebView';
import { useFreshPage } from './useFreshPage';

const Share = ({ handlePressShare }: { handlePressShare: () => void }) => (
  <Pressable accessibilityLabel="공유하기" hitSlop={HIT_SLOP} onPress={handlePressShare} style={styles.share}>
    <ThemedImage asset={Images.buttonShare} themeColor={VizeDezoz.fillPrimary} />
  </Pressable>
);

export function EventWebView() {
  const params = useRouteParams('EventWebView');
  const { id, url, headerTitle, tab } = params;
  const event = useEventWebView({ id, initialUrl: url, initialTitle: headerTitle, tab });
  const key = useFreshPage(params, event.displayUrl);
  return (
    <ScreenFrame>
      <NavigationBar
        title={event.title}
        style={styles.bar}
        RightIcon={event.isShareVisible && <Share handlePressShare={event.handlePressShareIcon} />}
      />
      {event.displayUrl !== '' && (
        <KeyboardAvoidingView>
          <WebView
            key={key}
            url={event.displayUrl}
            showsVerticalScrollIndicator={false}
            showsHorizontalScrollIndicator={false}
            onLoadTitle={event.onLoadTitle}
            onLoad={event.onLoad}
          />
        </KeyboardAvoidingView>
      )}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', justifyContent: 'space-between', marginBottom: 2 },
  share: { marginRight: 16 },
});
