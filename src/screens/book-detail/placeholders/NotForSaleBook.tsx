/*
 * Shows a navigation bar and, in the middle of the page, a caution icon with a title and an
 * explanation. The text also tells readers who already bought the book that they can download it
 * again from their purchase list.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { PortraitSafeView } from '#/ui/screen/SafeViews';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { VizeDezoz } from '#/ui/theme/colours';

/** Stands in for the page of a book that the store no longer sells. */
export function NotForSaleBook() {
  useStatusBar();
  // The message is positioned absolutely, so the inset is passed to it as its top offset.
  const { top } = useSafeAreaInsets();
  return (
    <PortraitSafeView themeColor={VizeDezoz.bgBase} style={styles.page}>
      <NavigationBar />
      <View pointerEvents="none" style={[styles.message, { top }]}>
        <ThemedImage asset={Images.iconCaution} themeColor={VizeDezoz.fillPrimary} />
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.title}>
          판매가 중지된 작품입니다.
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.text}>
          이 작품은 출판사 또는 저작권자의 요청으로 판매가 일시 중지되었습니다. 이미 이 작품을 구매한 경우, 구매목록에서 다시 다운로드하실
          수 있습니다.
        </ThemedText>
      </View>
    </PortraitSafeView>
  );
}

/**
 * The message has the full height of the page and can therefore reach over the navigation bar. It
 * is drawn later, so without pointerEvents set to none it could take touches meant for the bar.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  message: { position: 'absolute', alignSelf: 'center', width: 260, height: '100%', alignItems: 'center', justifyContent: 'center' },
  title: { marginBottom: 8, marginTop: 10, fontSize: 17, fontWeight: FontWeight.SemiBold, lineHeight: 24, textAlign: 'center' },
  text: { fontSize: 14, fontWeight: FontWeight.Regular, lineHeight: 20, textAlign: 'center' },
});
