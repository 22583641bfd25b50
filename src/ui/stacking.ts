/** `zIndex` values, which only order siblings. */
export const Position = {
  GenrehomeNavigationBar: 200,
  NavigationBar: 200,
  NetworkErrorScreen: 150,
  Toast: 1000,
  WebViewBlur: 200,
} as const;
