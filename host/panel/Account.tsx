/*
 * Shows who is signed in on the phone and lets the user be switched, with the empty option signing
 * out. The name follows the phone through a subscription, while the list of users is loaded once
 * for each `phone`.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import type { Host } from '../host';
import { Field, Section } from './parts';

export function Account({ phone }: { phone: Host }) {
  const [users, setUsers] = useState<{ name: string; label: string }[]>([]);
  const name = useSyncExternalStore(phone.watchUser, phone.userName);
  // `void` drops the promise, since React would take a returned value for a cleanup function.
  useEffect(() => void phone.store.users().then(setUsers), [phone]);
  return (
    <Section title="Account">
      <Field label="Signed in">
        <select value={name ?? ''} onChange={event => void phone.user(event.target.value || null)}>
          <option value="">Nobody</option>
          {users.map(user => (
            <option key={user.name} value={user.name}>
              {user.label}
            </option>
          ))}
        </select>
      </Field>
    </Section>
  );
}
