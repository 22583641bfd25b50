import { nativeCalls } from '../native/modules';
import { present } from '../shell/sheets';

/** The system's own windows. */

interface Button {
  text?: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export const Alert = {
  alert(title: string, message?: string, buttons: Button[] = [{ text: '확인' }], options: { cancelable?: boolean; onDismiss?: () => void } = {}) {
    nativeCalls.add({ module: 'Alert', method: 'alert', args: [title, message, buttons] });
    const choices = buttons.map(button => ({ label: button.text ?? '확인', value: button, isDangerous: button.style === 'destructive' }));
    const cancel = options.cancelable ? '' : undefined;
    void present({ look: 'alert', title, message, choices, cancel }).then(button => (button ? button.onPress?.() : options.onDismiss?.()));
  },
};

export const Share = {
  sharedAction: 'sharedAction',
  dismissedAction: 'dismissedAction',
  async share(content: { title?: string; message?: string; url?: string }, options: { dialogTitle?: string } = {}) {
    nativeCalls.add({ module: 'Share', method: 'share', args: [content, options] });
    const activityType = await present({
      title: options.dialogTitle ?? '공유',
      message: content.url ?? content.message,
      choices: [
        { label: '메시지', value: 'message' },
        { label: '복사하기', value: 'copy' },
      ],
    });
    return activityType ? { action: Share.sharedAction, activityType } : { action: Share.dismissedAction };
  },
};
