import { useEffect, useRef } from 'react';
import { Logger } from '#/base/Logger';
import { isIos } from '#/bridges/platform';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useStableCallback } from '#/hooks/useStableCallback';
import { convertValueAsString } from './convert-value-as-string';

interface AutoCharge {
  type?: string;
  queryParams?: object;
}

/** The host's charging flows. `resume` is called once when the user is back from one. */
export function useCharging(resume: () => void) {
  const isPending = useRef(false);
  const resumeOnce = () => {
    if (isPending.current) resume();
    isPending.current = false;
  };

  // On Android a flow may settle before the user is back from it.
  const isBack = useIsAppBecomeActiveState();
  const resumeOnReturn = useStableCallback(resumeOnce);
  useEffect(() => {
    if (isBack && !isIos()) resumeOnReturn();
  }, [isBack, resumeOnReturn]);

  const charge = async (flow: Promise<unknown>) => {
    isPending.current = true;
    await flow.catch(Logger.warn);
  };
  return {
    async chargeCash() {
      await charge(ScreenBridge.tryCashCharge());
      if (isIos()) resumeOnce();
    },
    async chargeAutomatically({ type, queryParams = {} }: AutoCharge = {}) {
      await charge(ScreenBridge.tryAutoCharge(type, convertValueAsString(queryParams) as Record<string, string>));
      resumeOnce();
    },
  };
}
