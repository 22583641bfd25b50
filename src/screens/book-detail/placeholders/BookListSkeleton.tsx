/*
 * Stacks the toolbar placeholder above the product rows, without a wrapping view.
 */
import { ProductListSkeleton } from './ProductListSkeleton';
import { ProductToolBarSkeleton } from './ProductToolBarSkeleton';

export const BookListSkeleton = () => (
  <>
    <ProductToolBarSkeleton />
    <ProductListSkeleton />
  </>
);
