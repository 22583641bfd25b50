/*
 * Mounts components that ask for a picture's size in both ways, and holds back the phone's answer
 * so that it can arrive after an unmount.
 */
import { expect, test, vi } from 'vitest';
import { host } from '#host';
import { render } from '#host/testing/render';
import { useImageSize } from './useImageSize';

test('the toolkit measures a picture, the phone a large one, and unmounted components get no callback', async () => {
  const imageUrl = 'https://img.quvo.com.localhost/cover/20130001/large';
  const own = vi.fn();
  const large = vi.fn();
  const gone = vi.fn();
  let answer = (_size: object) => {};
  // Each request overwrites `answer`, so the first resolver is kept as `late` before the next
  // render.
  host.answer('RNLargeImageLoader', 'getSize', () => new Promise(resolve => (answer = resolve)));
  function Measured({ callback, width }: { callback: () => void; width?: number }) {
    useImageSize({ imageUrl, callback, options: width ? { useLargeImage: { width } } : undefined });
    return null;
  }
  render(<Measured key="gone" callback={gone} width={10} />);
  const late = answer;
  // Leaves out the component with the key `gone`, which unmounts while its request is pending.
  render(
    <>
      <Measured callback={own} />
      <Measured callback={large} width={300} />
    </>,
  );
  late({ width: 10, height: 5 });
  // Without a height in the answer, the callback gets 0.
  answer({ width: 300 });
  await expect
    .poll(() => [...own.mock.calls, ...large.mock.calls])
    .toEqual([
      [expect.any(Number), expect.any(Number)],
      [300, 0],
    ]);
  expect(gone).not.toHaveBeenCalled();
});
