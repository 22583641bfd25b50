/** Functions that are called together, each once. Changes during a call apply from the next call on. */
export class ListenerList<Args extends unknown[] = []> {
  private listeners: readonly ((...args: Args) => void)[] = [];

  get isEmpty(): boolean {
    return this.listeners.length === 0;
  }

  /** Returns a function that removes the listener. */
  add(listener: (...args: Args) => void): () => void {
    if (!this.listeners.includes(listener)) this.listeners = [...this.listeners, listener];
    return () => {
      this.listeners = this.listeners.filter(other => other !== listener);
    };
  }

  clear(): void {
    this.listeners = [];
  }

  call(...args: Args): void {
    for (const listener of this.listeners) listener(...args);
  }
}
