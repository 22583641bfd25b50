/** Storage that lasts as long as the page. Its own fields are the entries, as in the browser's. */
class PageStorage {
  [name: string]: unknown;
  get length() {
    return Object.keys(this).length;
  }
  key(index: number) {
    return Object.keys(this)[index] ?? null;
  }
  getItem(key: string) {
    return Object.hasOwn(this, key) ? this[key] : null;
  }
  setItem(key: string, value: string) {
    this[key] = value;
  }
  removeItem(key: string) {
    delete this[key];
  }
  clear() {
    Object.keys(this).forEach(key => this.removeItem(key));
  }
}

// What a page of the gallery does to its phone must not reach the app's, which is kept at the same address.
Object.defineProperty(window, 'localStorage', { value: new PageStorage() });
