/** `localStorage` that is lost with the page. As in the browser's, entries are also properties. */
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

// The app's stand-in phone has the same origin, so the gallery must not write to its `localStorage`.
Object.defineProperty(window, 'localStorage', { value: new PageStorage() });
