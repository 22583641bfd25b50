/*
 * Holds the app-wide state: native features, the full-edition mode, the splash screen and the
 * foreground state. The value and the functions that change it have separate contexts, so
 * components that only change it don't render again with it. On mounting, the provider subscribes
 * to the host's events and then loads the stored mode, which replaces the app store's default.
 */
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { isShallowEqual } from '#/base/value-tests';
import type { AppFeature } from '#/bridges/host-contract';
import { isAndroid, isOneStore } from '#/bridges/platform';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { PhoneChoice, Storage } from '#/store/Storage';

interface AppContextValue {
  /** Optional native features of this build. */
  feature: AppFeature;
  /** Whether the full-edition mode is on. */
  isZelkan: boolean;
  isSplashHidden: boolean;
  state: AppStateStatus;
}

const initialValue: AppContextValue = {
  feature: {
    isAppThemeAutomaticChangeAvailable: false,
    isAppThemeChangeAvailable: false,
    isBiometricsAvailable: false,
    isDeveloperMenuAvailable: false,
    isDownloadPathChangeAvailable: false,
    isSoftKeyAvailable: false,
  },
  isZelkan: isOneStore(),
  isSplashHidden: false,
  state: 'active',
};

const AppContext = createContext(initialValue);
/**
 * Outside the provider these functions do nothing.
 */
const AppDispatchContext = createContext({
  updateFeature: (_feature: AppFeature) => {},
  updateIsZelkan: (_isZelkan: boolean) => {},
});

export const useApp = () => useContext(AppContext);
export const useAppDispatch = () => useContext(AppDispatchContext);

export function AppProvider({ children }: PropsWithChildren) {
  const [value, setValue] = useState(initialValue);
  // Created once by the state initialiser, so the object stays the same and the effect below
  // doesn't subscribe again at each render.
  const [dispatch] = useState(() => ({
    updateFeature: (feature: AppFeature) =>
      setValue(current => (isShallowEqual(feature, current.feature) ? current : { ...current, feature })),
    updateIsZelkan: (isZelkan: boolean) => {
      // Stored even if the mode is the current one, so loading the default at the start also saves
      // it.
      void Storage.setItem(PhoneChoice.Zelkan, isZelkan);
      setValue(current => (current.isZelkan === isZelkan ? current : { ...current, isZelkan }));
    },
  }));

  useEffect(() => {
    // Returning the same object tells React that nothing changed.
    const updateState = (state: AppStateStatus) => setValue(current => (current.state === state ? current : { ...current, state }));

    const subscriptions = [
      AppState.addEventListener('change', async state => {
        // Android also reports "background" while one of the host's own screens covers the app.
        const isInForeground = await ScreenBridge.isInForeground().catch(() => undefined);
        // If the host can't answer, the last known state is kept.
        if (isInForeground === undefined) return;
        if (!(isAndroid() && isInForeground && state === 'background')) updateState(state);
      }),
      ScreenBridge.registerSplashScreenVisibleChangedEventListener(isSplashHidden => setValue(current => ({ ...current, isSplashHidden }))),
    ];
    // The listener reports only later changes, so the current state is read once here.
    if (AppState.currentState) updateState(AppState.currentState);
    // Nothing stored means the app store's default. A stored `false` is kept, since `??` replaces
    // only null and undefined.
    void Storage.getItem<boolean>(PhoneChoice.Zelkan).then(stored => dispatch.updateIsZelkan(stored ?? isOneStore()));

    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [dispatch]);

  return (
    <AppDispatchContext value={dispatch}>
      <AppContext value={value}>{children}</AppContext>
    </AppDispatchContext>
  );
}
