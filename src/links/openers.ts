import { useNavigation } from '@react-navigation/native';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { navigate, push } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';

export function useOpenWebView() {
  const navigation = useNavigation();
  return (params: RouteParams['WebView']) => push(navigation, RouteName.WebView, params);
}

export function useOpenCartWebView() {
  const navigation = useNavigation();
  return (params: RouteParams['CartWebView']) => push(navigation, RouteName.CartWebView, params);
}

export function useOpenEventWebView() {
  const navigation = useNavigation();
  return (params: RouteParams['EventWebView']) => push(navigation, RouteName.EventWebView, params);
}

export function useOpenReviewWebView() {
  const navigation = useNavigation();
  return (params: RouteParams['ReviewWebView']) => navigate(navigation, RouteName.ReviewWebView, params);
}

export function useOpenSecedeWebView() {
  const navigation = useNavigation();
  return () => navigate(navigation, RouteName.SecedeWebView);
}

export function useOpenCategoryDetail() {
  const navigation = useNavigation();
  return (params: RouteParams['CategoryDetail']) => navigate(navigation, RouteName.CategoryDetail, params);
}

export function useOpenKeywordFinder() {
  const navigation = useNavigation();
  return (params: RouteParams['KeywordFinder']) => push(navigation, RouteName.KeywordFinder, params);
}

/** Opens the titles that only this store sells. */
export function useOpenQuvoOnly() {
  const navigation = useNavigation();
  return (params: RouteParams['QuvoOnly']) => push(navigation, RouteName.QuvoOnly, params);
}

export function useOpenEventNotificationSettings(screenName: string) {
  const navigation = useNavigation();
  return () => {
    Analytics.logEvent(screenName, 'select', 'menu', { menu: 'event_alarm' });
    navigate(navigation, RouteName.EventNotificationSettings);
  };
}
