/*
 * Draws one short block in place of the toolbar, 100 wide in the split layout and 62 in a single
 * column.
 */
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { useIsSplitLayout } from '../useContentsHomeScreenSize';

export function ProductToolBarSkeleton() {
  const isSplit = useIsSplitLayout();
  return (
    <Block width={isSplit ? 100 : 62} height={17} below={21} style={{ marginLeft: COMMON_SECTION_HORIZONTAL_SPACING, marginTop: 8 }} />
  );
}
