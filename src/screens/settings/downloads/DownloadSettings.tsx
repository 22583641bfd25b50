import { useNavigation } from '@react-navigation/native';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { fire } from '#/bridges/host-module';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { useApp } from '#/context/AppContext';
import { navigate } from '#/context/navigate';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { COMIC_QUALITY_ITEMS, DownloadSettingMenu, LibrarySettingMenu } from '#/models/settings/settings-menu';
import { useQuerySelector } from '#/store/useQuerySelector';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { useAITTSSpeakerSettings } from './useAITTSSpeakerSettings';

const { AITTSSpeakerFile, DeleteFile, Quality } = DownloadSettingMenu.Items;
const { ChangeDownloadPath } = LibrarySettingMenu.Items;

export function DownloadSettings({ screenName }: { screenName: string }) {
  const navigation = useNavigation();
  const once = useOnceAtATime();
  const { isDownloadPathChangeAvailable } = useApp().feature;
  const [{ comicQualityOnDownload, downloadPathOnLibrary }, setSettings] = useQuerySelector('Settings');
  const voice = useAITTSSpeakerSettings();

  const select = (menu: string, params?: { value: string | null }) => Analytics.logEvent(screenName, 'select', 'menu', { menu, ...params });

  const changePath = async () => {
    const path = await SettingsBridge.tryChangeDownloadPath();
    select('change_download_path', { value: path });
    setSettings(current => ({ ...current, downloadPathOnLibrary: path }));
  };
  const deleteVoice = async () => {
    if (await SettingsBridge.removeAITTSSpeakerFileData()) await voice.reload();
  };

  return (
    <SettingMenu
      title={DownloadSettingMenu.Title}
      items={[
        {
          ...DeleteFile,
          onPress() {
            select('temp_file_delete');
            SettingsBridge.removeTemporaryFilesAll();
          },
        },
        {
          ...ChangeDownloadPath,
          isHidden: !isDownloadPathChangeAvailable,
          subtitle: `현재: ${downloadPathOnLibrary || '기본 경로'}`,
          onPress: () => fire(once('path', changePath)),
        },
        {
          ...Quality,
          // A quality that this version doesn't know has no name.
          subtitle:
            comicQualityOnDownload in COMIC_QUALITY_ITEMS ? `현재: ${COMIC_QUALITY_ITEMS[comicQualityOnDownload].title}` : undefined,
          onPress() {
            select('change_quality_settings');
            navigate(navigation, RouteName.QualitySettings);
          },
        },
        {
          ...AITTSSpeakerFile,
          isHidden: !voice.isAvailable,
          subtitle: voice.description,
          onPress() {
            select('ai_voice_delete');
            fire(deleteVoice());
          },
        },
      ]}
    />
  );
}
