import type { AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useImperativeHandle, useLayoutEffect, useRef, type Ref } from 'react';
import { View } from 'react-native-web';

/** "lottie-react-native" in the browser: the same props and ref methods, with the browser's player. */

interface Props {
  source: object;
  progress?: number;
  speed?: number;
  loop?: boolean;
  autoPlay?: boolean;
  style?: unknown;
  onAnimationFinish?: (isCancelled: boolean) => void;
  testID?: string;
  ref?: Ref<object>;
}

/** The player loads with the first animation, to keep the app's start fast. Phones have one built in. */
const loadPlayer = () => import('lottie-web/build/player/lottie_light');

const show = (player: AnimationItem, part: number) => player.goToAndStop(part * (player.totalFrames - 1), true);

export default function LottieView({
  source,
  progress = 0,
  speed = 1,
  loop = true,
  autoPlay = false,
  onAnimationFinish,
  ref,
  ...props
}: Props) {
  const box = useRef<HTMLElement | null>(null);
  const player = useRef<Promise<AnimationItem | null>>(Promise.resolve(null));
  const finished = useRef(onAnimationFinish);
  useLayoutEffect(() => {
    finished.current = onAnimationFinish;
  });

  const act = (run: (own: AnimationItem) => void) => void player.current.then(own => own && run(own));

  useLayoutEffect(() => {
    let isShown = true;
    player.current = loadPlayer().then(({ default: lottie }) => {
      if (!isShown) return null;
      // The player changes its data, so it gets a copy.
      const animationData = structuredClone(source);
      const own = lottie.loadAnimation({ container: box.current!, renderer: 'svg', loop, autoplay: autoPlay, animationData });
      own.addEventListener('complete', () => finished.current?.(false));
      return own;
    });
    return () => {
      isShown = false;
      act(own => own.destroy());
    };
  }, [source, loop, autoPlay]);

  useEffect(() => act(own => own.setSpeed(speed)), [speed]);
  useLayoutEffect(() => {
    if (!autoPlay) act(own => show(own, progress));
  }, [progress, source, autoPlay]);

  useImperativeHandle(ref, () => ({
    play: (start = -1, end = -1) => act(own => (start >= 0 && end >= 0 ? own.playSegments([start, end], true) : own.goToAndPlay(0, true))),
    pause: () => act(own => own.pause()),
    resume: () => act(own => own.play()),
    reset: () => act(own => own.goToAndStop(0, true)),
    // Animated progress bypasses React and arrives here.
    setNativeProps: (changes: { progress?: number }) => {
      const { progress: part } = changes;
      if (part !== undefined) act(own => show(own, part));
    },
  }));

  return <View {...props} ref={box} />;
}
