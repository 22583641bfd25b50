/*
 * Renders the panel that operates the phone from outside the app. Buttons and fields call methods
 * of `phone`, and the device state comes back through a subscription, so the panel also follows
 * changes made elsewhere. Changes that the app reads only at its start go through `rebuild`, while
 * theme and network changes apply to the running app. Links and pushes can reach the running app
 * or be handed over just before a restart.
 */
import settings from 'app-settings';
import { useState, useSyncExternalStore } from 'react';
import type { Host } from '../host';
import type { Device } from '../phone/device';
import { Account } from './Account';
import { Events } from './Events';
import { Choice, Field, Form, Section } from './parts';
import { PhoneFaults } from './PhoneFaults';
import { StoreFaults } from './StoreFaults';

/**
 * Width comes before height. The names matter too: the screen field decides from them whether the
 * device is a tablet.
 */
const SIZES: Record<string, [number, number]> = {
  'Small phone': [360, 640],
  Phone: [390, 844],
  'Small tablet': [673, 841],
  Tablet: [820, 1180],
};

/**
 * Suggestions for the link field, which still accepts other links.
 */
const LINKS = ['quvo://GenreHome', 'quvo://Library/Shelf', 'quvo://NotificationCenter', 'quvo://SignIn', 'quvo://CashCharge'];

/** Example screens for a first look. */
const PLACES = {
  'A book': 'quvo://ContentsHome/20010001',
  'An event': 'quvo://EventWebView/first-snow',
  'The cart': `quvo://CartWebView/${encodeURIComponent(`https://${settings.domain.production}/cart`)}`,
};

interface Props {
  phone: Host;
  /**
   * The current screen size, which needn't be one of `SIZES`, for instance after a rotation.
   */
  size: { width: number; height: number };
  restart: () => void;
  isLogOpen: boolean;
  onToggleLog: () => void;
}

export function Controls({ phone, size, restart, isLogOpen, onToggleLog }: Props) {
  // Kept here rather than in `StoreFaults`, so that the Reset button can empty it as well.
  const [storeFaults, setStoreFaults] = useState<string[]>([]);
  // The snapshot has to be the same object until something changes, or React would render again
  // and again.
  const device = useSyncExternalStore(phone.watchDevice, () => phone.device());

  /** Restarts the app, since it reads these values only at its start. */
  const rebuild = (change: Partial<Device>) => {
    // The change must come before the restart, or the app would start with the old values.
    phone.device(change);
    restart();
  };
  // Both sides must match in this order. 390 × 844 gives "Phone", but after a rotation 844 × 390
  // matches nothing, and the field shows the plain measurements as an extra option.
  const named = Object.entries(SIZES).find(([, [width, height]]) => width === size.width && height === size.height)?.[0];
  return (
    <div className="controls">
      <div className="buttons">
        <button onClick={phone.back} disabled={device.os === 'ios'} title="The hardware back key, also Escape">
          Back
        </button>
        <button onClick={device.activity === 'active' ? phone.background : phone.foreground}>
          {device.activity === 'active' ? 'Background' : 'Foreground'}
        </button>
        <button onClick={restart}>Restart</button>
        <button
          onClick={() => {
            // The phone is reset before the restart, so that the new start finds none of the
            // earlier state.
            phone.reset();
            // This list is the panel's own state, so it is emptied separately from the phone.
            setStoreFaults([]);
            restart();
          }}
          title="A phone that was never used, and a store that has never seen it"
        >
          Reset
        </button>
      </div>

      <Section title="Open">
        <div className="buttons">
          {Object.entries(PLACES).map(([name, link]) => (
            <button key={name} onClick={() => phone.link(link)}>
              {name}
            </button>
          ))}
          <a href="/gallery/gallery.html" target="_blank">
            Gallery
          </a>
        </div>
      </Section>

      <Account phone={phone} />

      <Section title="Phone">
        <Choice label="System" value={device.os} options={{ android: 'Android', ios: 'iOS' }} onChange={os => rebuild({ os })} />
        {device.os === 'android' && (
          <Choice
            label="Channel"
            value={device.channel}
            options={{ play: 'Play Store', one: 'ONE store' } as Record<Device['channel'], string>}
            onChange={channel => rebuild({ channel })}
          />
        )}
        <Choice label="Theme" value={device.theme} options={{ light: 'Light', dark: 'Dark' }} onChange={phone.theme} />
        <Choice
          label="Network"
          value={device.isOnline ? 'on' : 'off'}
          options={{ on: 'Online', off: 'Offline' }}
          onChange={value => phone.online(value === 'on')}
        />
        <Field label="Screen">
          <select
            value={named ?? ''}
            onChange={event => {
              // The lookup finds an entry for each named option. The option with an empty value is
              // present only while it is the selected one, so choosing another size is what
              // triggers a change.
              phone.resize(...SIZES[event.target.value]!);
              // Leaving out the first letter matches both "Small tablet" and "Tablet" whatever the
              // case of the "t". The two phone sizes give false, which also turns a former tablet
              // back into a phone.
              rebuild({ isTablet: event.target.value.includes('ablet') });
            }}
          >
            {!named && <option value="">{`${size.width} × ${size.height}`}</option>}
            {Object.entries(SIZES).map(([name, [width, height]]) => (
              <option key={name} value={name}>{`${name}, ${width} × ${height}`}</option>
            ))}
          </select>
          <button type="button" onClick={() => phone.resize(size.height, size.width)}>
            Rotate
          </button>
        </Field>
      </Section>

      <Section title="Link" isFolded>
        <Form
          onSend={({ url = '' }, by) => {
            // `by` tells which button sent the form. Anything but "launch" delivers the link to
            // the running app.
            phone.link(url, by === 'launch' ? 'launch' : 'running');
            // The link is already with the phone at this point, so the restarted app can start
            // from it.
            if (by === 'launch') restart();
          }}
        >
          <input name="url" aria-label="Link" list="links" defaultValue="quvo://" required />
          <datalist id="links">
            {LINKS.map(link => (
              <option key={link} value={link} />
            ))}
          </datalist>
          <div className="buttons">
            <button>Open</button>
            <button value="launch">Start the app with it</button>
          </div>
        </Form>
      </Section>

      <Section title="Push" isFolded>
        <Form
          onSend={({ title, url, category, pushId }, by) => {
            // Only these four fields are passed on, as the text that was typed, so the push id is
            // a string such as "1".
            const sent = { title, url, category, pushId };
            if (by === 'launch') {
              // As with links, the push is handed over before the restart. The other two buttons
              // leave the app running, and anything but "touched" counts as received.
              phone.push(sent, 'launch');
              restart();
            } else phone.push(sent, by === 'touched' ? 'touched' : 'received');
          }}
        >
          <Field label="Title">
            <input name="title" defaultValue="기다리던 신작이 나왔어요" />
          </Field>
          <Field label="URL">
            <input name="url" defaultValue="/event/first-snow" />
          </Field>
          <Field label="Category">
            <input name="category" defaultValue="marketing" />
          </Field>
          <Field label="Push id">
            <input name="pushId" defaultValue="1" />
          </Field>
          <div className="buttons">
            <button value="received">Receive</button>
            <button value="touched">Touch</button>
            <button value="launch">Start the app with it</button>
          </div>
        </Form>
      </Section>

      <Events phone={phone} />
      <PhoneFaults phone={phone} />
      <StoreFaults phone={phone} faults={storeFaults} onChange={setStoreFaults} />
      <button className="fold" aria-expanded={isLogOpen} onClick={onToggleLog}>
        Log
      </button>
    </div>
  );
}
