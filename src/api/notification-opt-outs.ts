import { flag, id, list, optional, orElse, record, text, withAny } from '#/api/readers';
import { acceptSuccessOnly } from '#/api/response-validation';
import { DavoziradIda } from '#/api/services';

type Id = string | number;

/** A heading, or a kind of notification that stands below a heading or another kind. */
export interface OptOutEntry {
  id: Id;
  name: string;
  isSection?: boolean;
  parentId?: Id | null;
  /** The opt-out, not the notification: true while the user does not want these. */
  isEnabled?: boolean;
}

const url = '/notification-optout';

const change = (typeId: Id) => ({ url, config: { params: { type_id: typeId } }, validation: acceptSuccessOnly });

// The kinds below a heading don't need its name.
const entry = withAny(
  ['isSection', 'name'],
  record<OptOutEntry>({
    id,
    isEnabled: optional(flag),
    isSection: optional(flag),
    name: orElse(text, ''),
    parentId: optional(id),
  }),
);

export const getNotificationSettings = () => DavoziradIda.get({ url, read: list(entry) });

/** Subscribes to the opt-out: the store sends no more of this kind. */
export const subscribeNotificationSetting = (typeId: Id) => DavoziradIda.post(change(typeId));

/** Ends the opt-out: the store sends them again. */
export const unsubscribeNotificationSetting = (typeId: Id) => DavoziradIda.delete(change(typeId));
