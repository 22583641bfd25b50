/*
 * Shows settings menus with the different kinds of item, then the app's own comic quality items,
 * and last a menu whose single item is hidden.
 */
import { useState } from 'react';
import { COMIC_QUALITY_ITEMS, QualitySettingMenu } from '#/models/settings/settings-menu';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { VizeDezoz } from '#/ui/theme/colours';

export const title = 'Settings menus';

export function Page() {
  // One flag drives both toggles and both radio items, so they change together. The radios take
  // isOn and its opposite, which keeps exactly one selected. It starts as true, so 원본 화질 is
  // selected first; pressing either radio flips the choice, even the one already selected.
  const [isOn, setIsOn] = useState(true);
  const flip = () => setIsOn(!isOn);
  return (
    <ThemedView themeColor={VizeDezoz.bgOldLibrary} style={{ marginHorizontal: -16, paddingBottom: 35 }}>
      <SettingMenu
        title="앱 설정"
        footer="시스템 설정을 따르면 라이트/다크 모드로 자동 전환됩니다."
        items={[
          { title: '알림 설정' },
          { title: '버전 정보', subText: '1.0.0' },
          { title: '쿠보 웹으로 이동', type: 'Outlink' },
          { title: '임시 데이터 파일 삭제', type: 'None', subText: '83MB' },
          { title: '표지 이미지 가리기', type: 'Toggle', value: isOn, onPress: flip },
          { title: '혜택 푸시 알림', type: 'Toggle', value: isOn, disabled: true, onPress: flip },
          { title: '원본 화질', subtitle: '데이터와 저장 공간을 더 많이 사용합니다.', type: 'Radio', value: isOn, onPress: flip },
          { title: '일반 화질', subtitle: '데이터와 저장 공간을 합리적으로 사용합니다.', type: 'Radio', value: !isOn, onPress: flip },
        ]}
      />
      <SettingMenu footer={QualitySettingMenu.Footer} items={Object.values(COMIC_QUALITY_ITEMS)} />
      <SettingMenu title="모든 항목이 숨은 묶음" footer="제목과 설명만 남습니다." items={[{ title: '숨은 항목', isHidden: true }]} />
    </ThemedView>
  );
}
