/*
 * Shows alerts and the share dialog through `present`, and passes each call with its arguments to
 * `called`. `Alert.alert` returns at once and runs a callback after the choice, while
 * `Share.share` gives its caller a promise.
 */
import { called } from '../native/modules';
import { isAnswerable } from '../phone/answers';
import { present } from '../shell/sheets';

interface Button {
  text?: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

isAnswerable('Share', 'share');

export const Alert = {
  alert(
    title: string,
    message?: string,
    buttons: Button[] = [{ text: '확인' }],
    options: { cancelable?: boolean; onDismiss?: () => void } = {},
  ) {
    called('Alert', 'alert', [title, message, buttons], () => {});
    // The button object itself is the value of its choice, so the handler below gets it back
    // without searching by label, and two buttons with equal labels stay distinct.
    const choices = buttons.map(button => ({ label: button.text ?? '확인', value: button, isDangerous: button.style === 'destructive' }));
    const cancel = options.cancelable ? '' : undefined;
    void present({ look: 'alert', title, message, choices, cancel }).then(button => (button ? button.onPress?.() : options.onDismiss?.()));
  },
};

interface Shared {
  title?: string;
  message?: string;
  url?: string;
}

export const Share = {
  sharedAction: 'sharedAction',
  dismissedAction: 'dismissedAction',
  share: async (content: Shared, options: { dialogTitle?: string } = {}) => called('Share', 'share', [content, options], share),
};

async function share(content: Shared, options: { dialogTitle?: string }) {
  const activityType = await present({
    title: options.dialogTitle ?? '공유',
    message: content.url ?? content.message,
    choices: [
      { label: '메시지', value: 'message' },
      { label: '복사하기', value: 'copy' },
    ],
  });
  // Choosing the second entry gives `{ action: 'sharedAction', activityType: 'copy' }`; a sheet
  // closed without a choice gives only the dismissed action.
  return activityType ? { action: Share.sharedAction, activityType } : { action: Share.dismissedAction };
}
