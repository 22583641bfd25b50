/** What the events that count are about. The host's screens and store pages send such records too. */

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

/** The same on its own page. */
export interface ViewedItem extends Required<ReadItem> {
  author: string[];
  keywordTag: string[];
  hasImage: boolean;
  serviceType: string;
  /** The screen and the element that led there. */
  from: string;
  target: string;
}

interface OrderedItem {
  itemId: string;
  itemName: string;
  /** Begins with the category's id. */
  itemCategory: string;
  /** Its parent's name. */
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
