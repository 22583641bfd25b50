/** Stacking levels: among siblings the higher lies above the lower. */
export const Position = {
  GenrehomeNavigationBar: 200,
  NavigationBar: 200,
  NetworkErrorScreen: 150,
  Toast: 1000,
  WebViewBlur: 200,
} as const;
