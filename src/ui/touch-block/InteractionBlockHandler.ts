interface InteractionBlockOption {
  /** "default", or none, is an invisible block; any other dims the window and shows a spinner. */
  type?: string;
}

type EventHandler = (event: InteractionBlockOption & { isLoading: boolean }) => void;

/**
 * Keeps every touch from the app while a step must not be disturbed. Shows aren't counted: whoever shows the
 * block hides it on every way out of its step.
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
