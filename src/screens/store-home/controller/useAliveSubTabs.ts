/*
 * Tracks which pages stay loaded, with their focus times in a ref and their ids in state. A change
 * of page goes through `visitSubTab` and a timer through `sweepSubTabs`, and both results pass
 * through one function that stores the times and publishes the ids. Losing focus cuts the set down
 * to the current page.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { RouteName } from '#/base/route-names';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { SubTab } from '#/models/store-home/navigation-record';
import { type AliveSubTabs, sweepSubTabs, visitSubTab } from './alive-sub-tabs';

const SWEEP_MS = 1000;

type Id = SubTab['id'];

/** Returns the ids of the loaded pages: the focused one and recently focused neighbours. */
export function useAliveSubTabs(tab: { id: Id }, { id: current }: { id: Id }, subTabs: readonly { id: Id }[]): Id[] {
  const isFocused = useIsFocused();
  const [aliveIds, setAliveIds] = useState<Id[]>([]);
  const visits = useRef<AliveSubTabs>(new Map());
  const order = subTabs.map(({ id }) => id);

  // The times change every second, so only changed ids cause a re-render.
  const keep = (alive: AliveSubTabs) => {
    visits.current = alive;
    const ids = [...alive.keys()];
    setAliveIds(last => (ids.length === last.length && ids.every((id, index) => id === last[index]) ? last : ids));
  };
  const visit = useStableCallback(() => keep(visitSubTab(visits.current, order, current, Date.now())));
  const sweep = useStableCallback(() => keep(sweepSubTabs(visits.current, order, current, Date.now())));
  const keepCurrentOnly = useStableCallback(() => keep(new Map([[current, Date.now()]])));

  // Must stand before the visit effect. Effects run in order, so the old tab's pages are gone
  // before the new tab's current page is added.
  useEffect(() => {
    visits.current = new Map();
  }, [tab.id]);
  useEffect(() => visit(), [tab.id, current, visit]);

  useEffect(() => {
    // No timer runs while the screen is out of focus. A sweep would have nothing to drop, since
    // only the current page is left.
    if (!isFocused) return keepCurrentOnly();
    const timer = setInterval(sweep, SWEEP_MS);
    return () => clearInterval(timer);
  }, [isFocused, sweep, keepCurrentOnly]);

  useEffect(() => {
    const subscription = ScreenBridge.registerNavigationChangedEventListener(({ routes }) => {
      if (routes.at(-1)?.name === RouteName.ViewHome) keepCurrentOnly();
    });
    return () => subscription.remove();
  }, [keepCurrentOnly]);

  return aliveIds;
}
