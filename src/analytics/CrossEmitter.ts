import { ListenerList } from '#/base/ListenerList';

type Listener = (value: string | undefined) => void;

class Channel {
  value: string | undefined = '';
  isSent = false;
  readonly listeners = new ListenerList<[value: string | undefined]>();
}

/** Passes each vendor's ids on to the other vendors. A late listener gets the last id at once. */
export class CrossEmitter {
  private readonly channels = {
    amplitude_device_id: new Channel(),
    airbridge_device_id: new Channel(),
    appsflyer_id: new Channel(),
    braze_device_id: new Channel(),
    firebase_app_id: new Channel(),
    firebase_app_instance_id: new Channel(),
    firebase_pseudo_id: new Channel(),
    ga_session_id: new Channel(),
  };

  send(key: VendorId, value: string | undefined): void {
    const channel = this.channels[key];
    channel.value = value;
    channel.isSent = true;
    channel.listeners.call(value);
  }

  get(key: VendorId): string | undefined {
    return this.channels[key].value;
  }

  on(key: VendorId, listener: Listener): void {
    const channel = this.channels[key];
    channel.listeners.add(listener);
    if (channel.isSent) listener(channel.value);
  }
}

export type VendorId = keyof CrossEmitter['channels'];
