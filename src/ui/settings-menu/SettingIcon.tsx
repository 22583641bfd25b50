import { MenuType } from '#/models/settings/settings-menu';
import { Images } from '#/ui/images';
import { Radio } from '#/ui/primitives/Radio';
import { Switch } from '#/ui/primitives/Switch';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  type?: MenuType;
  /** Whether the switch is on or the radio button chosen. */
  value?: boolean;
  disabled?: boolean;
  onValueChange?: () => void;
}

const ignore = () => {};

/** The icon or control at the right end of a settings row. */
export function SettingIcon({ type, value = false, disabled, onValueChange = ignore }: Props) {
  if (type === MenuType.Normal) return <ThemedImage asset={Images.iconMoreSettings} themeColor={VizeDezoz.grey500} />;
  if (type === MenuType.Outlink) return <ThemedImage asset={Images.iconOutlinkMedium} themeColor={VizeDezoz.grey500} />;
  if (type === MenuType.Toggle) return <Switch value={value} disabled={disabled} onValueChange={() => onValueChange()} />;
  if (type === MenuType.Radio) return <Radio value={value} disabled={disabled} onValueChange={onValueChange} />;
  return null;
}
