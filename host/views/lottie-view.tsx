import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useImperativeHandle, useLayoutEffect, useRef, type Ref } from 'react';
import { View } from 'react-native-web';

/** "lottie-react-native" on this phone: the same props and handle over the browser's own player. */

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
  const player = useRef<AnimationItem | null>(null);
  const finished = useRef(onAnimationFinish);
  useLayoutEffect(() => {
    finished.current = onAnimationFinish;
  });

  const show = (part: number) => player.current?.goToAndStop(part * (player.current.totalFrames - 1), true);

  useLayoutEffect(() => {
    // The player writes into the document that it gets.
    const animationData = structuredClone(source);
    const own = lottie.loadAnimation({ container: box.current!, renderer: 'svg', loop, autoplay: autoPlay, animationData });
    own.addEventListener('complete', () => finished.current?.(false));
    player.current = own;
    return () => own.destroy();
  }, [source, loop, autoPlay]);

  useEffect(() => player.current?.setSpeed(speed), [speed]);
  useLayoutEffect(() => {
    if (!autoPlay) show(progress);
  }, [progress, source, autoPlay]);

  useImperativeHandle(ref, () => ({
    play: (start = -1, end = -1) =>
      start >= 0 && end >= 0 ? player.current?.playSegments([start, end], true) : player.current?.goToAndPlay(0, true),
    pause: () => player.current?.pause(),
    resume: () => player.current?.play(),
    reset: () => player.current?.goToAndStop(0, true),
    // An animated progress arrives here, past React.
    setNativeProps: (changes: { progress?: number }) => {
      if (changes.progress !== undefined) show(changes.progress);
    },
  }));

  return <View {...props} ref={box} />;
}
