import { GOODS_SECTION_HORIZONTAL_MARGIN, GOODS_SECTION_ITEM_SEPARATOR as GAP, MAX_GOODS_LIST_ITEM_HEIGHT } from '#/ui/layout/sizes';

const COLUMNS = 3;

/** On a phone all goods share the width; a wide column always has room for three. */
export function getGoodsSizes(count: number, contentWidth: number, isSplit: boolean) {
  const widthOf = (columns: number) => (contentWidth - 2 * GOODS_SECTION_HORIZONTAL_MARGIN - GAP * (columns - 1)) / columns;
  return {
    width: widthOf(isSplit ? COLUMNS : count),
    height: isSplit ? MAX_GOODS_LIST_ITEM_HEIGHT : Math.min(widthOf(COLUMNS), MAX_GOODS_LIST_ITEM_HEIGHT),
  };
}
