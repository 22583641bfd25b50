/*
 * Waits for the opening transition, reads a stored flag and then calls the host.
 */
import { type ParamListBase, useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect } from 'react';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { followScreen } from '#/store/late-answers';
import { Storage } from '#/store/Storage';

/** Lets the host show the list's tutorial once the screen's opening transition has ended. */
export function useSelectPurchaseTutorial(): void {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  useEffect(() => {
    const stopListening = navigation.addListener('transitionEnd', async ({ data: { closing } }) => {
      // The event also fires when the screen closes, which must not use up the listener.
      if (closing) return;
      // Later transitions of the same screen must not show the tutorial again.
      stopListening();
      const isSameScreen = followScreen();
      const isAlwaysShown = await Storage.getItem<boolean>('ALWAYS_SHOW_ONBOARDING');
      // The user may have left while the flag was read.
      if (isSameScreen()) ScreenBridge.showSelectPurchaseTutorial(isAlwaysShown === true);
    });
    return stopListening;
  }, [navigation]);
}
