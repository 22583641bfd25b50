import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type DownloadedItem, DownloadState } from '#/bridges/host-contract';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { DownloadButton } from './DownloadButton';
import { useDownloadPercent } from './useDownloadPercent';

interface Props {
  /** Id of the book in the phone's library. */
  requestBookId: string;
  downloadedItem: DownloadedItem | null;
  ownershipLabel?: string;
  isEbookGenre: boolean;
  /** Whether the subscription includes the book. Shown only if the user doesn't own it. */
  isDavavezizi?: boolean;
  /** `undefined` hides the button. */
  handleClickBook?(): void;
  updateProductItem?(record: DownloadedItem): void;
}

function BuyButton({ onPress }: { onPress(): void }) {
  const backgroundColor = useThemeColor(VizeDezoz.blue);
  return (
    <Pressable hitSlop={HIT_SLOP} style={[styles.buy, { backgroundColor }]} onPress={() => onPress()}>
      <ThemedText themeColor={VizeDezoz.white} style={styles.buyText}>
        구매
      </ThemedText>
    </Pressable>
  );
}

const SubscriptionMark = () => (
  <View style={styles.subscription}>
    <ThemedImage asset={Images.iconDavavezizi} />
    <ThemedText themeColor={VizeDezoz.gold} style={styles.label}>
      셀렉트
    </ThemedText>
  </View>
);

/** The right end of a row. Follows the download itself, so that the rest of the list doesn't render again. */
export const ProductOwnershipInfo = memo(function ProductOwnershipInfo(props: Props) {
  const { downloadedItem, handleClickBook, isDavavezizi, isEbookGenre, ownershipLabel, requestBookId, updateProductItem } = props;
  const progress = useDownloadPercent(requestBookId, downloadedItem, updateProductItem);
  const state = downloadedItem?.downloadTask?.state;
  return (
    <View style={styles.column}>
      {handleClickBook &&
        (isEbookGenre && !ownershipLabel ? (
          <BuyButton onPress={handleClickBook} />
        ) : (
          <DownloadButton
            progress={progress}
            isDownloaded={downloadedItem?.isDownloaded ?? false}
            isDownloading={state === DownloadState.downloading}
            isWaiting={state === DownloadState.waiting}
            onClick={handleClickBook}
          />
        ))}
      {ownershipLabel ? (
        <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={2} style={styles.label}>
          {ownershipLabel}
        </ThemedText>
      ) : (
        isDavavezizi && <SubscriptionMark />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  column: { width: 68, alignItems: 'center', justifyContent: 'center' },
  buy: { width: 40, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  buyText: { fontSize: 13, fontWeight: FontWeight.SemiBold, lineHeight: 16 },
  label: { fontSize: 11, lineHeight: 14, textAlign: 'center' },
  subscription: { flexDirection: 'row', alignItems: 'center' },
});
