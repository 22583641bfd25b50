import type { ActionButtonItem } from '#/purchase/useEBookButtons';

/** In the place of those that need to know what the user owns. */
export const refreshButton = (onPress: () => void): ActionButtonItem => ({
  buttonType: 'refresh',
  flex: 1,
  isActive: true,
  label: '새로고침',
  subLabel: '',
  onPress,
});
