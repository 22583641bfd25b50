import { NavigationContext } from '@react-navigation/native';
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { host } from '#host';
import { FRONT_SCREEN } from '#host/testing/front-screen';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { DownloadSettings } from './DownloadSettings';

afterEach(host.reset);

const voice = () => page.getByRole('button', { name: /^AI 보이스/ });

test('shows the voice data until the host has deleted it', async () => {
  host.answer('RNSettingsManager', 'getAITTSSpeakerFileDataVolume', 1_500_000);
  host.answer('RNSettingsManager', 'getAITTSSpeakerVersion', null);
  render(
    <NavigationContext value={FRONT_SCREEN}>
      <DownloadSettings screenName="settings" />
    </NavigationContext>,
  );
  await expect.element(voice()).toHaveAccessibleName('AI 보이스(TTS) 삭제, 2MB, 3.0.1()');

  host.answer('RNSettingsManager', 'getAITTSSpeakerFileDataVolume', 0);
  for (const refusal of [false, () => Promise.reject(new Error('busy'))]) {
    host.answer('RNSettingsManager', 'removeAITTSSpeakerFileData', refusal);
    await voice().click();
  }
  await pause(50);
  await expect.element(voice()).toHaveAccessibleName(/2MB/);

  host.answer('RNSettingsManager', 'removeAITTSSpeakerFileData', true);
  await voice().click();
  await expect.element(voice()).toHaveAccessibleName('AI 보이스(TTS) 삭제');
});
