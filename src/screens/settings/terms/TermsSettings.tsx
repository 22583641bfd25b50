/*
 * Renders the rows for the version, the policies, the licences and leaving the service, below a
 * strip that reveals a diagnostic panel when pressed often enough. Every row is built by `row`,
 * which logs the press before acting, and the policy rows add the opening of a web page. The press
 * count is local state, so it starts again at zero when the screen is mounted anew.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SettingsUrl } from '#/addresses/web-urls';
import { Analytics } from '#/analytics/Analytics';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { isIos } from '#/bridges/platform';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { useOpenSecedeWebView } from '#/links/openers';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { type MenuItem, TermMenu } from '#/models/settings/settings-menu';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { TapStrip } from '../TapStrip';
import { DiagnosticPanel } from './DiagnosticPanel';

const { CompanyInfo, OpenSourceLibrary, Privacy, ProtectYouth, Secede, TermsOfUser, VersionInfo } = TermMenu.Items;
/**
 * The eighth press makes `8 >= 8` true and mounts the panel. A ninth passes 9 as `reading`, which
 * makes the panel read the storage again.
 */
const PRESSES_TO_PANEL = 8;

export function TermsSettings({ screenName }: { screenName: string }) {
  const openLink = useLinkOpenQuvo(screenName);
  const openSecede = useOpenSecedeWebView();
  const isLoggedIn = useIsLoggedIn();
  const [pressCount, setPressCount] = useState(0);

  // `act` is called without arguments or a receiver, so the bridge functions passed by reference
  // must not depend on `this`.
  const row = (item: MenuItem, menu: string, act: () => void) => ({
    ...item,
    onPress() {
      // Logged first, because the action may lead out of the app, as the store row does.
      Analytics.logEvent(screenName, 'select', 'menu', { menu });
      act();
    },
  });
  // One word serves both records: `biz_info` is logged as the menu and gives the campaign
  // `select_biz_info`.
  const policyRow = (item: MenuItem, menu: string, url: string) =>
    row(item, menu, () => void openLink({ title: item.title, url, utmCampaign: `select_${menu}` }));

  return (
    <>
      <TapStrip height={35} onPress={() => setPressCount(count => count + 1)} />
      {pressCount >= PRESSES_TO_PANEL && <DiagnosticPanel reading={pressCount} />}
      <SettingMenu
        title={TermMenu.Title}
        containerStyle={styles.group}
        items={[
          {
            ...row(VersionInfo, 'version_info', SettingsBridge.tryOpenAppStore),
            subText: `${ConstantsBridge.getCodeBundleId()} (${ConstantsBridge.getBuildVersion()})`,
          },
          policyRow(CompanyInfo, 'biz_info', SettingsUrl.CompanyInfo),
          policyRow(TermsOfUser, 'service_policy', SettingsUrl.Terms),
          policyRow(Privacy, 'privacy_policy', SettingsUrl.Privacy),
          policyRow(ProtectYouth, 'youth_protection_policy', SettingsUrl.YouthProtect),
          row(OpenSourceLibrary, 'open_source_licenses', SettingsBridge.tryOpenLicensePage),
          { ...row(Secede, 'secede', openSecede), isHidden: !(isIos() && isLoggedIn) },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  group: { marginBottom: 50, marginTop: 0 },
});
