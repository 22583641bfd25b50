/*
 * Shows one line of text about the voice data stored on the device and loads it again on request.
 * Each load registers with the visit before it asks the bridge, so an answer that a later load has
 * overtaken leaves the text alone.
 */
import { useCallback, useEffect, useState } from 'react';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { fire } from '#/bridges/host-module';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { useVisit } from '#/store/late-answers';
import { getFileSizeMB } from '#/ui/downloads/file-size';

async function describeVoice() {
  const [bytes, speakerVersion, libraryVersion] = await Promise.all([
    SettingsBridge.getAITTSSpeakerFileDataVolume(),
    SettingsBridge.getAITTSSpeakerVersion(),
    SettingsBridge.getAITTSLibraryVersion(),
  ]);
  // Without stored bytes the text is empty, whatever the versions are. An unknown version leaves a
  // gap, as in `12MB, (3)`.
  return bytes > 0 ? `${getFileSizeMB(bytes, 'B', 0)}MB, ${libraryVersion ?? ''}(${speakerVersion ?? ''})` : '';
}

/** The stored data of the voice that reads books aloud. */
export function useAITTSSpeakerSettings() {
  const [description, setDescription] = useState('');
  const readings = useVisit();

  const reload = useCallback(() => {
    // A slow response from before a deletion would show the voice again.
    const isLatest = readings.begin();
    return describeVoice().then(next => isLatest() && setDescription(next));
  }, [readings]);
  useEffect(() => fire(reload()), [reload]);

  return { description, isAvailable: ConstantsBridge.isAITTSAvailable(), reload };
}
