/*
 * Joins the handlers to the app: it collects the functions that navigate or open links, and gives
 * `buildSectionHandlers` two getters instead of the values themselves. The handlers thus keep
 * their identity across renders while each press still reaches the latest openers.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { RouteName } from '#/base/route-names';
import { useApp } from '#/context/AppContext';
import { navigate, push } from '#/context/navigate';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import type { SectionProps } from '../sections/section-props';
import { buildSectionHandlers, type SectionOpeners } from './section-handlers';
import { useLinkOpen } from './useLinkOpen';
import { usePressHorizontalSectionHeader } from './usePressHorizontalSectionHeader';

/**
 * Returns the handlers for all sections of a screen. They are created once, so that they cause no re-renders.
 * `analyticParamsRef` holds the user's place at the moment of an event.
 */
export function useSectionProps(screenName: string, analyticParamsRef: { readonly current: Record<string, unknown> }): SectionProps {
  const navigation = useNavigation();
  const { isZelkan } = useApp();
  // Built anew on each render, because the hooks inside must run each time and `isZelkan` can
  // change.
  const openers: SectionOpeners = {
    isZelkan,
    openBook: useOpenBookContentsHome(),
    openCustomerCenter: () => navigate(navigation, RouteName.CustomerCenter),
    openHeader: usePressHorizontalSectionHeader(),
    openKeywordFinder: page => push(navigation, RouteName.KeywordFinder, page),
    openLink: useLinkOpen(screenName),
    openViewHome: page => push(navigation, RouteName.ViewHome, page),
  };
  // Reads the ref at the event and not during render, as a change to a ref causes no render.
  const getPageParams = useStableCallback(() => analyticParamsRef.current);
  const getOpeners = useStableCallback(() => openers);
  // The initializer runs once, so the handlers keep the `screenName` of the first render.
  const [handlers] = useState(() => buildSectionHandlers(screenName, getPageParams, getOpeners));
  return handlers;
}
