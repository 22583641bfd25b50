/*
 * Raises native events in the phone and sets the answers of its native methods by hand, each
 * through a form of its own. Both forms take free text, which `valueOf` turns into JSON values or
 * plain strings. The list of answers set by hand is the panel's own note of what it sent, kept for
 * the present phone only.
 */
import { useState } from 'react';
import type { Host } from '../host';
import { Field, Form, Section, usePhoneState, valueOf } from './parts';

/** Native events that the host can send, with a sample payload. */
const EVENTS: Record<string, [module: string, payload: unknown]> = {
  contentsHomeRequest: ['RNScreenManager', { bookId: '20010001' }],
  tabBarChangeRequest: ['RNScreenManager', 'NotificationCenter'],
  selectHomeRequest: ['RNScreenManager', { bookId: '20010001' }],
  authorsOtherContentsRequest: ['RNScreenManager', { authors: [{ authorId: 5042, name: '마지막종이배', role: 'author' }] }],
  eventPageRequest: ['RNScreenManager', { id: 'first-snow' }],
  viewerBannerLandingRequest: ['RNScreenManager', { landingUrl: '/event/first-snow' }],
  libraryTabChanged: ['RNLibraryManager', 1],
  magicViewVisibleUpdateRequired: ['RNLibraryManager', true],
  bookDownload: [
    'RNLibraryManager',
    { book: { id: '20050001', isDownloaded: false, downloadTask: { progress: 50, state: 'downloading' } }, isStateChanged: true },
  ],
  bookOpened: ['RNLibraryManager', { id: '20050001', title: '여름의 발음', isLocal: false }],
  bookClosed: ['RNLibraryManager', { id: '20050001', isUseSeries: false }],
  readingProgressSyncCompleted: ['RNLibraryManager', { id: '20050001' }],
  dispatch: ['RNAnalyticsManager', { methodName: 'logLogin', args: ['quvo'] }],
  attributionToolParamsRequired: ['RNAnalyticsManager', null],
  tokenUpdated: ['RNAppPushManager', 'token'],
};

export function Events({ phone }: { phone: Host }) {
  // Also the key of the payload's textarea: another event mounts a new one with that event's
  // sample and drops any edited text.
  const [event, setEvent] = useState('contentsHomeRequest');
  // Holds names such as `RNAccountManager.tryLogin`. A new phone starts with an empty list.
  const [answers, setAnswers] = usePhoneState<string[]>(phone, []);
  const [fault, setFault] = useState('');
  const [module, payload] = EVENTS[event]!;
  return (
    <>
      <Section title="Native event" isFolded>
        <Form onSend={({ payload: text = '' }) => phone.emit(module, event, valueOf(text))}>
          <Field label="Event">
            <select value={event} onChange={change => setEvent(change.target.value)}>
              {Object.keys(EVENTS).map(name => (
                <option key={name}>{name}</option>
              ))}
            </select>
          </Field>
          <textarea key={event} name="payload" aria-label="Payload" rows={2} defaultValue={JSON.stringify(payload)} />
          <div className="buttons">
            <button>Raise</button>
          </div>
        </Form>
      </Section>
      <Section title="Native answer" isFolded>
        <Form
          onSend={({ method = '', value = '' }, by) => {
            // Only the first two parts count, and without a dot the name is empty.
            const [owner = '', name = ''] = method.split('.');
            // The function puts off the rejection until it is called, so no rejected promise lies
            // unhandled after the click.
            const answer = by === 'fail' ? () => Promise.reject(new Error(value)) : valueOf(value);
            // Taking the method out first keeps it in the list once: answering `A.x` again turns
            // `A.x, B.y` into `B.y, A.x`.
            const others = answers.filter(other => other !== method);
            const set = by === 'own' ? others : [...others, method];
            try {
              // Restoring the default needs the call without a third argument, because `undefined`
              // is an answer too: an empty Value field yields it.
              if (by === 'own') phone.answer(owner, name);
              else phone.answer(owner, name, answer);
              // Comes after the call to the phone, so that a call that throws leaves the list as
              // it was and only shows its message.
              setAnswers(set);
              setFault('');
            } catch (error) {
              setFault((error as Error).message);
            }
          }}
        >
          <input name="method" aria-label="Method" list="methods" defaultValue="RNAccountManager.tryLogin" required />
          <datalist id="methods">
            {phone.answerable().map(name => (
              <option key={name} value={name} />
            ))}
          </datalist>
          <textarea name="value" aria-label="Value" rows={1} defaultValue="true" />
          <div className="buttons">
            <button>Answer so</button>
            <button value="fail">Fail</button>
            <button value="own">Its own again</button>
          </div>
          {fault && <p role="alert">{fault}</p>}
          {answers.length > 0 && <p>Set by hand: {answers.join(', ')}</p>}
        </Form>
      </Section>
    </>
  );
}
