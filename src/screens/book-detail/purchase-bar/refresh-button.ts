import type { ActionButtonItem } from '#/purchase/useEBookButtons';

/** Replaces the purchase buttons when it isn't known what the user owns. */
export const refreshButton = (onPress: () => void): ActionButtonItem => ({
  buttonType: 'refresh',
  flex: 1,
  isActive: true,
  label: '새로고침',
  subLabel: '',
  onPress,
});
