import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useNotifyRender, useNotifyRenderFinishedEffect } from '#/ui/screen/render-time';
import { GENRE_CHANGE_KEY } from './useSelectionChanges';

interface Place {
  currentGenre: string;
  currentSubTab: string;
  currentTab: string;
}

/** Logs the opening of the store home, and the render time of opening and of each genre change. */
export function useOpenEvents(screenName: string, place: Place, isLoaded: boolean): void {
  const { currentGenre } = place;
  const isFocused = useIsFocused();
  const tell = useStableCallback(() => {
    Analytics.logEvent(screenName, 'open', '', { ...place });
    Analytics.logEvent(screenName, 'view', '', { ...place });
  });
  useEffect(() => {
    if (isFocused && isLoaded) tell();
  }, [currentGenre, isFocused, isLoaded, tell]);

  useNotifyRenderFinishedEffect({ condition: isLoaded, key: screenName });
  const { isRenderStarted, notifyRenderFinished } = useNotifyRender();
  const drawnGenre = useRef<string>(undefined);
  useEffect(() => {
    if (!isLoaded) return;
    const hasChanged = drawnGenre.current !== undefined && drawnGenre.current !== currentGenre;
    // Links change the genre too, but only a press starts the measurement.
    if (hasChanged && isRenderStarted(GENRE_CHANGE_KEY)) notifyRenderFinished(GENRE_CHANGE_KEY, currentGenre);
    drawnGenre.current = currentGenre;
  }, [currentGenre, isLoaded, isRenderStarted, notifyRenderFinished]);
}
