import { Analytics } from '#/analytics/Analytics';
import type { HostSettings } from '#/bridges/host-contract';
import { useQuerySelector } from '#/store/useQuerySelector';

type Switches = { [Field in keyof HostSettings as HostSettings[Field] extends boolean ? Field : never]: boolean };

/** Rows that mirror a yes-or-no setting of the host; `menu` is the row's word in analytics. */
export function useSettingSwitches(screenName: string) {
  const [settings, setSettings] = useQuerySelector('Settings');
  return (field: keyof Switches, menu: string) => {
    const value = settings[field];
    return {
      value,
      onPress() {
        Analytics.logEvent(screenName, 'select', 'menu', { menu, value: Number(!value) });
        setSettings(current => ({ ...current, [field]: !value }));
      },
    };
  };
}
