import { flag, id, list, optional, orElse, record, text, withAny } from '#/api/readers';
import { acceptSuccessOnly } from '#/api/response-validation';
import { DavoziradIda } from '#/api/services';

type Id = string | number;

/** A heading, or a kind of notification below a heading or another kind. */
export interface OptOutEntry {
  id: Id;
  name: string;
  isSection?: boolean;
  parentId?: Id | null;
  /** `true` means that the user does not want these notifications. */
  isEnabled?: boolean;
}

const url = '/notification-optout';

const change = (typeId: Id) => ({ url, config: { params: { type_id: typeId } }, validation: acceptSuccessOnly });

// A heading can lack its name, since the kinds below it don't need it.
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

/** Turns the opt-out on, so the store stops sending these notifications. */
export const subscribeNotificationSetting = (typeId: Id) => DavoziradIda.post(change(typeId));

/** Turns the opt-out off, so the store sends these notifications again. */
export const unsubscribeNotificationSetting = (typeId: Id) => DavoziradIda.delete(change(typeId));
