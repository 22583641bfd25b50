/*
 * Turns a form into a fault for the store, sends it through the phone's `store` and adds a
 * readable description to a list. The parent owns that list and gets a new array through
 * `onChange`. Faults pile up until all are taken back together.
 */
import type { Service } from '../../store-server/control';
import type { Host } from '../host';
import { Field, Form, Section, valueOf } from './parts';

/**
 * The first entry is the form's default. The type rejects a wrong name but does not notice a
 * missing one.
 */
const SERVICES: Service[] = ['api', 'graphql', 'web', 'search', 'account', 'reading', 'book', 'debug-view', 'image'];

interface Props {
  phone: Host;
  /**
   * Descriptions for display only, from which a fault can't be sent again.
   */
  faults: string[];
  onChange: (faults: string[]) => void;
}

export function StoreFaults({ phone, faults, onChange }: Props) {
  return (
    <Section title="Store fault" isFolded>
      <Form
        onSend={({ service, path, status, delay, body = '' }, by) => {
          // Empty fields are left out instead of becoming 0 or an empty body. A typed delay of `0`
          // does count, since the string is truthy. Dropping ignores all three fields, even the
          // default status of 500.
          const reply =
            by === 'drop'
              ? { drop: true }
              : {
                  ...(status && { status: Number(status) }),
                  ...(delay && { delay: Number(delay) }),
                  ...(body && { body: valueOf(body) }),
                };
          // Without a path, the fault is set for the service alone, which the list shows as
          // `(all)`.
          void phone.store[by === 'hold' ? 'hold' : 'answer']({ service: service as Service, ...(path && { path }) }, reply);
          // Status `500` with delay `200` on hold reads `500 after 200 ms held`. The body isn't
          // mentioned.
          const what =
            by === 'drop' ? 'dropped' : [status, delay && `after ${delay} ms`, by === 'hold' && 'held'].filter(Boolean).join(' ');
          onChange([...faults, `${service} ${path || '(all)'}: ${what}`]);
        }}
      >
        <Field label="Service">
          <select name="service">
            {SERVICES.map(service => (
              <option key={service}>{service}</option>
            ))}
          </select>
        </Field>
        <Field label="Path">
          <input name="path" placeholder="All; an operation's name for graphql" />
        </Field>
        <Field label="Status">
          <input name="status" type="number" defaultValue={500} />
        </Field>
        <Field label="Delay, ms">
          <input name="delay" type="number" min={0} />
        </Field>
        <Field label="Body">
          <input name="body" placeholder="JSON or text" />
        </Field>
        <div className="buttons">
          <button>Answer so</button>
          <button value="hold">Hold until taken back</button>
          <button value="drop">Drop connection</button>
        </div>
      </Form>
      {faults.length > 0 && (
        <>
          <ul>
            {faults.map((fault, index) => (
              <li key={index}>{fault}</li>
            ))}
          </ul>
          <div className="buttons">
            <button
              onClick={() => {
                void phone.store.reset();
                onChange([]);
              }}
            >
              Take all back
            </button>
          </div>
        </>
      )}
    </Section>
  );
}
