import { useSafeAreaInsets } from '#/context/WindowInfo';

/** The space under the buttons of a bar at the bottom of the screen. */
export function useActionButtonWrapper(isFullWidth: boolean) {
  const { bottom } = useSafeAreaInsets();
  if (isFullWidth) return { marginBottom: (bottom || 8) + 8 };
  return { marginBottom: bottom ? bottom + 22 : 16 };
}
