/*
 * Switches faults of the phone itself: failing downloads, an expired token and ended web pages.
 * Only the choice for downloads is a lasting setting with a state here, the others are single
 * actions.
 */
import type { Host } from '../host';
import { Choice, Section, usePhoneState } from './parts';

export function PhoneFaults({ phone }: { phone: Host }) {
  // Falls back to `work` with a new phone, whose `downloads` state likewise starts with `fail:
  // false`.
  const [downloads, setDownloads] = usePhoneState<'work' | 'fail'>(phone, 'work');
  return (
    <Section title="Phone fault" isFolded>
      <Choice
        label="Downloads"
        value={downloads}
        options={{ work: 'Work', fail: 'Fail' }}
        onChange={value => {
          setDownloads(value);
          phone.downloads({ fail: value === 'fail' });
        }}
      />
      <div className="buttons">
        <button onClick={() => void phone.store.expireToken()} title="The next requests answer 401 until the phone renews its token">
          Expire token
        </button>
        <button onClick={() => void phone.store.expireToken(true)}>Expire, refuse renewal</button>
        <button onClick={phone.endPages} title="As phones do when they need memory">
          End web pages
        </button>
      </div>
    </Section>
  );
}
