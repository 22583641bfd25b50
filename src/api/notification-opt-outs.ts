import { flag, id, list, optional, orElse, record, text, withAny } from '#/api/readers';
import { acceptSuccessOnly } from '#/api/response-validation';
import { DavoziradIda } from '#/api/services';

type Id = string | number;

/** A heading or a kind of notification. A kind belongs to a heading or to another kind. */
export interface OptOutEntry {
  id: Id;
  name: string;
  isSection?: boolean;
  parentId?: Id | null;
  /** Whether the opt-out is on: `true` means that the user does not want these notifications. */
  isEnabled?: boolean;
}

const url = '/notification-optout';

const change = (typeId: Id) => ({ url, config: { params: { type_id: typeId } }, validation: acceptSuccessOnly });

// A heading can lack its name, since the kinds below it don't need the name.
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

/** Turns on the opt-out, so the store stops sending this kind of notification. */
export const subscribeNotificationSetting = (typeId: Id) => DavoziradIda.post(change(typeId));

/** Turns off the opt-out, so the store sends this kind of notification again. */
export const unsubscribeNotificationSetting = (typeId: Id) => DavoziradIda.delete(change(typeId));
