/** Records of books and orders in analytics events. The host's screens and store pages send them too. */

/** A book that is looked at or read. */
export interface ReadItem {
  itemId: string;
  itemName: string;
  itemEpisodeId?: string;
  itemEpisodeName?: string;
  itemGenre: string;
  itemCategoryId: number;
  itemCategoryName: string;
  itemParentCategoryId: number;
  itemParentCategoryName: string;
  isAdultsOnly: boolean;
}

/** A book whose detail page is opened. */
export interface ViewedItem extends Required<ReadItem> {
  author: string[];
  keywordTag: string[];
  hasImage: boolean;
  serviceType: string;
  /** The screen (`from`) and the element (`target`) that led to the book's page. */
  from: string;
  target: string;
}

interface OrderedItem {
  itemId: string;
  itemName: string;
  /** Text that begins with the category's id. */
  itemCategory: string;
  /** Name of the parent category. */
  itemParentCategory: string;
}

export interface CheckoutRecord {
  currency: string;
  items: OrderedItem[];
}

export interface PurchaseRecord {
  currency: string;
  value: number;
  transactionId: string;
  items: (OrderedItem & { price: number; value: number })[];
}
