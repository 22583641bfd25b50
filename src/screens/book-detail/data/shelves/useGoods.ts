/*
 * Loads the goods that belong to a book and reduces them to products, seller and title, or null as
 * long as there is no such section.
 */
import { type GoodsQuery, useGoodsQuery } from '#/api/graphql/goods-and-wishes';
import type { Goods } from '../../page-props';

function toGoods({ ipGoodsSection }: GoodsQuery): Goods | null {
  if (!ipGoodsSection) return null;
  const { products, seller, title } = ipGoodsSection;
  return { products, seller, title };
}

export function useGoods(bookId: string): { goods: Goods | null; isPending: boolean } {
  const { data: goods = null, isPending } = useGoodsQuery({ bookId }, { select: toGoods });
  return { goods, isPending };
}
