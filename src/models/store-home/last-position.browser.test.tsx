/*
 * Checks that a component which subscribes late still gets a change made after its first render.
 * `Opener` stores 'webtoon', which mounts `Follower`, and the nested `Mover` then stores 'select'.
 * React runs a child's effects before its parent's, so that change precedes the subscription and
 * no event reports it.
 */
import { useEffect } from 'react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { useStableCallback } from '#/hooks/useStableCallback';
import { render } from '#host/testing/render';
import { useFollowedGenreHomeNavigation, useLastGenreHomeNavigation } from './last-position';

/** Changes the genre right before the `Follower` subscribes. */
function Mover() {
  const { updateLastGenreHomeTabBar } = useLastGenreHomeNavigation();
  const move = useStableCallback(updateLastGenreHomeTabBar);
  // `void` drops the returned position, which React would otherwise take for a cleanup function.
  useEffect(() => void move('select'), [move]);
  return null;
}

function Follower() {
  const { lastGenreHomeNavigation } = useFollowedGenreHomeNavigation();
  return (
    <Text>
      {`at ${lastGenreHomeNavigation?.tabBar}`}
      <Mover />
    </Text>
  );
}

function Opener() {
  const { lastGenreHomeNavigation, updateLastGenreHomeTabBar } = useLastGenreHomeNavigation();
  const open = useStableCallback(updateLastGenreHomeTabBar);
  useEffect(() => void open('webtoon'), [open]);
  return lastGenreHomeNavigation?.tabBar ? <Follower /> : null;
}

test('a new subscriber gets the changes of the last position since its first render', async () => {
  render(<Opener />);
  await expect.element(page.getByText('at select')).toBeVisible();
});
