import { useWindowInfo } from '#/context/WindowInfo';
import { BottomSheet } from './BottomSheet';
import { BottomSheetTablet } from './BottomSheetTablet';
import { type SheetProps, withTransform } from './withTransform';

const PhoneSheet = withTransform(BottomSheet);
const TabletSheet = withTransform(BottomSheetTablet);

/** At the bottom of a phone, a card in the middle of a wider window. */
export function Sheet<Props extends object>(props: SheetProps<Props>) {
  return useWindowInfo().isCompactLayout ? <PhoneSheet {...props} /> : <TabletSheet {...props} />;
}
