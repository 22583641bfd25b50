/*
 * Placeholder for a list of books, with its toolbar above the rows.
 */
import { ProductListSkeleton } from '../placeholders/ProductListSkeleton';
import { ProductToolBarSkeleton } from '../placeholders/ProductToolBarSkeleton';

export const BookListSkeleton = () => (
  <>
    <ProductToolBarSkeleton />
    <ProductListSkeleton />
  </>
);
