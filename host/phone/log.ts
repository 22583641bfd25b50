/** A log that keeps only its latest entries. */
export class Log<Entry> {
  private entries: Entry[] = [];
  private readonly watchers = new Set<() => void>();

  constructor(private readonly limit = 2000) {}

  add(entry: Entry): void {
    this.entries.push(entry);
    // Cutting a quarter at a time keeps each call cheap.
    if (this.entries.length > this.limit) this.entries = this.entries.slice(this.limit / 4);
    this.watchers.forEach(watcher => watcher());
  }

  all(): Entry[] {
    return [...this.entries];
  }

  clear(): void {
    this.entries = [];
    this.watchers.forEach(watcher => watcher());
  }

  watch(watcher: () => void): () => void {
    this.watchers.add(watcher);
    return () => this.watchers.delete(watcher);
  }
}
