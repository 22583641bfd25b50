import { StyleSheet } from 'react-native';
import { useRouteParams } from '#/context/route';
import { Images } from '#/ui/images';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { VizeDezoz } from '#/ui/theme/colours';
import { WebPageFrame } from '#/web-view/WebPageFrame';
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
    <WebPageFrame hasTextFields>
      <NavigationBar
        title={event.title}
        style={styles.bar}
        RightIcon={event.isShareVisible && <Share handlePressShare={event.handlePressShareIcon} />}
      />
      {event.displayUrl !== '' && (
        <WebView
          key={key}
          url={event.displayUrl}
          showsVerticalScrollIndicator={false}
          showsHorizontalScrollIndicator={false}
          onLoadTitle={event.onLoadTitle}
          onLoad={event.onLoad}
        />
      )}
    </WebPageFrame>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', justifyContent: 'space-between', marginBottom: 2 },
  share: { marginRight: 16 },
});
