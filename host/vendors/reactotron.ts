/*
 * Logs Reactotron's setup calls, which can still be chained.
 */
import { nothing, recordedAll } from './log';

/**
 * A function, because the constant has no value yet while its methods are listed.
 */
const itself = (): object => Reactotron;

const Reactotron: object = recordedAll('reactotron', {
  configure: itself,
  useReactNative: itself,
  connect: itself,
  clear: nothing,
});

export default Reactotron;
