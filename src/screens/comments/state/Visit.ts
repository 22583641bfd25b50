/** Tells answers that are still wanted from those that come after the screen has turned to something else. */
export class Visit {
  #current = {};

  /** What was asked for until now is wanted no more. */
  end = (): void => {
    this.#current = {};
  };

  /** Called before a request; what it returns answers later whether the request's answer still belongs here. */
  follow = (): (() => boolean) => {
    const visit = this.#current;
    return () => visit === this.#current;
  };
}
