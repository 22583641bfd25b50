/*
 * Delivers pushes to the app and answers its questions about them. A push is first converted to
 * the platform's record, which is then stored for the next start, emitted as touched, or emitted
 * as received and shown as a notification. Touching that notification sends the same record
 * through `push` again.
 */
import { defineModule, emit } from '../native/modules';
import { device } from '../phone/device';
import { remembered } from '../phone/memory';
import { notification } from '../phone/notification';
import { present } from '../shell/sheets';
import { deviceId } from './constants';

/** A push in a form for both platforms. `pushRecord` converts it to the platform's own. */
export interface Push {
  url?: string;
  title?: string;
  message?: string;
  pushId?: string;
  category?: string;
  /** Whether the phone itself raised the push. */
  isLocal?: boolean;
}

interface PushRecord {
  id: string;
  data: Record<string, unknown>;
}

/**
 * The id's prefix must keep matching REMOTE_PUSH_REGEX and LOCAL_PUSH_REGEX below. On iOS the text
 * and category go under `aps`; otherwise all fields go under `fcmInfo`.
 */
function pushRecord({ url, title, message, pushId, category, isLocal }: Push): PushRecord {
  const id = `${isLocal ? 'local' : 'remote'}-${Date.now()}`;
  if (device().os === 'ios') {
    return { id, data: { pushId, url, aps: { alert: { title, body: message }, messageCategory: category } } };
  }
  return { id, data: { fcmInfo: { pushId, url, title, message, messageCategory: category } } };
}

const launchPush = remembered<PushRecord | null>('launch-push', null);
const initialPush = launchPush.get();
// Cleared as soon as it is read, so that the next reload doesn't start from the same push.
// `initialPush` keeps it for this run.
if (initialPush) launchPush.set(null);

const isPermitted = remembered('push-permission', true);

export function push(sent: Push | PushRecord, how: 'touched' | 'received' | 'launch' = 'touched'): void {
  const record = 'data' in sent ? sent : pushRecord(sent);
  // Nothing is emitted now, since the record is meant for the next time this module loads.
  if (how === 'launch') return launchPush.set(record);
  if (how === 'touched') return emit('RNAppPushManager', 'pushTouched', record);
  emit('RNAppPushManager', 'pushReceived', record);
  // A finished record keeps its text in a place that depends on the platform, so only a plain push
  // gets a notification.
  if ('data' in sent) return;
  const touch = () => {
    notification.set(null);
    // Passes the record, not `sent`, so that the touched event has the same id as the received
    // one.
    push(record);
  };
  notification.set({ title: sent.title ?? '새 알림', message: sent.message ?? sent.url ?? '', touch });
}

defineModule('RNAppPushManager', {
  constants: { REMOTE_PUSH_REGEX: () => '^remote-', LOCAL_PUSH_REGEX: () => '^local-' },
  tell: {
    openAppPushPermissionSettings: async () => {
      const choice = await present({
        title: '알림 설정',
        choices: [
          { label: '알림 허용', value: true },
          { label: '알림 끄기', value: false },
        ],
      });
      // `null` means that the sheet was cancelled, which leaves the permission as it was.
      if (choice !== null) isPermitted.set(choice);
    },
  },
  ask: {
    getInitialAppPush: () => initialPush,
    getAppPushToken: () => `token-${deviceId()}`,
    hasAppPushPermission: isPermitted.get,
  },
});
