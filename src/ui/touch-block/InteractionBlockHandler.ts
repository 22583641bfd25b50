interface InteractionBlockOption {
  /** Defaults to "default", an invisible block. Any other type dims the window and shows a spinner. */
  type?: string;
}

type EventHandler = (event: InteractionBlockOption & { isLoading: boolean }) => void;

/**
 * Blocks all touches while a step must not be disturbed. Calls of `show` aren't counted, so the caller must hide the
 * block on every way out of its step.
 */
export class InteractionBlockHandler {
  private static eventHandler: EventHandler | undefined;

  static setEvent(eventHandler?: EventHandler): void {
    InteractionBlockHandler.eventHandler = eventHandler;
  }

  static show(option?: InteractionBlockOption): void {
    InteractionBlockHandler.eventHandler?.({ ...option, isLoading: true });
  }

  static hide(): void {
    InteractionBlockHandler.eventHandler?.({ isLoading: false });
  }
}
