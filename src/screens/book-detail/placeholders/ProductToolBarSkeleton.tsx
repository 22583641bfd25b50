import { useWindowInfo } from '#/context/WindowInfo';
import { isAvailableContentsHomeSplitLayout } from '#/ui/layout/book-detail-split';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';

export function ProductToolBarSkeleton() {
  const isSplit = isAvailableContentsHomeSplitLayout(useWindowInfo().width);
  return (
    <Block width={isSplit ? 100 : 62} height={17} below={21} style={{ marginLeft: COMMON_SECTION_HORIZONTAL_SPACING, marginTop: 8 }} />
  );
}
