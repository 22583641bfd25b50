import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { RouteName } from '#/base/route-names';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import type { SubTab } from '#/models/store-home/navigation-record';
import { type AliveSubTabs, sweepSubTabs, visitSubTab } from './alive-sub-tabs';

const SWEEP_MS = 1000;

type Id = SubTab['id'];

interface Alive {
  /** Keeps its identity while the same pages stay alive. */
  ids: Id[];
  visits: AliveSubTabs;
}

const NONE: Alive = { ids: [], visits: new Map() };

function follow({ ids }: Alive, visits: AliveSubTabs): Alive {
  const next = [...visits.keys()];
  return { ids: next.length === ids.length && next.every((id, index) => id === ids[index]) ? ids : next, visits };
}

/** The ids of the pages that stay loaded: the one in front, and its neighbours for a while after they were. */
export function useAliveSubTabs(tab: { id: Id }, { id: current }: { id: Id }, subTabs: readonly { id: Id }[]): Id[] {
  const isFocused = useIsFocused();
  const [alive, setAlive] = useState(NONE);
  const order = subTabs.map(({ id }) => id);

  const visit = useEffectEvent(() => setAlive(last => follow(last, visitSubTab(last.visits, order, current, Date.now()))));
  const sweep = useEffectEvent(() => setAlive(last => follow(last, sweepSubTabs(last.visits, order, current, Date.now()))));
  const keepCurrentOnly = useEffectEvent(() => setAlive(last => follow(last, new Map([[current, Date.now()]]))));

  const [shownTab, setShownTab] = useState(tab.id);
  if (shownTab !== tab.id) {
    setShownTab(tab.id);
    setAlive(NONE);
  }

  useEffect(() => visit(), [tab.id, current]);

  useEffect(() => {
    if (!isFocused) return keepCurrentOnly();
    const timer = setInterval(sweep, SWEEP_MS);
    return () => clearInterval(timer);
  }, [isFocused]);

  useEffect(() => {
    const subscription = ScreenBridge.registerNavigationChangedEventListener(({ routes }) => {
      if (routes.at(-1)?.name === RouteName.ViewHome) keepCurrentOnly();
    });
    return () => subscription.remove();
  }, []);

  return alive.ids;
}
