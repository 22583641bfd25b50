// Measures a long page that scrolls from top to bottom at the speed of a fling.
const POINTS_PER_FRAME = 100;
const FRAME_MS = 1000 / 60;

/** Runs in the page: scrolls it and counts late and blank frames. */
async function scrollThrough({ step, frameMs, points }) {
  const scroller = [...document.querySelectorAll('*')].find(
    node => node.clientHeight > 0 && node.scrollHeight > node.clientHeight + 1000 && getComputedStyle(node).overflowY === 'auto',
  );
  const elements = document.getElementsByTagName('*');
  const { left, width, top, height } = scroller.getBoundingClientRect();
  const frame = () => new Promise(requestAnimationFrame);
  const seen = { frames: 0, late: 0, longest: 0, blank: 0, elements: 0 };
  let before = await frame();
  const bottom = () => scroller.scrollHeight - scroller.clientHeight - 1;
  const end = Math.min(points, bottom());
  // A list may become shorter than estimated when its last rows are rendered.
  while (scroller.scrollTop < Math.min(end, bottom())) {
    scroller.scrollTop += step;
    const now = await frame();
    // A frame lasts a whole number of refreshes, give or take the clock's jitter.
    const refreshes = Math.round((now - before) / frameMs);
    before = now;
    seen.frames += 1;
    if (refreshes > 1) seen.late += 1;
    seen.longest = Math.max(seen.longest, refreshes * frameMs);
    seen.elements = Math.max(seen.elements, elements.length);
    const isDrawn = [0.3, 0.5, 0.7].some(part =>
      document.elementFromPoint(left + width / 2, top + height * part)?.closest('[role="button"], [role="checkbox"]'),
    );
    if (!isDrawn) seen.blank += 1;
  }
  return seen;
}

/** `hold` puts a finger on the page before the scroll and returns a function that lifts it; `points` limits the distance. */
export async function measureScroll(browser, address, { hold, points = Infinity } = {}) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  const devtools = await page.context().newCDPSession(page);
  // Counts only the time in which the page's thread ran, not other programs.
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  await page.goto(address);
  await page.getByRole('button').or(page.getByRole('checkbox')).first().waitFor();
  // Waits for the pictures of the first books, which all others share.
  await page.waitForLoadState('networkidle');
  const metrics = async () => {
    await devtools.send('HeapProfiler.collectGarbage');
    const { metrics: list } = await devtools.send('Performance.getMetrics');
    return Object.fromEntries(list.map(({ name, value }) => [name, value]));
  };
  const start = await metrics();
  const release = await hold?.(page);
  const seen = await page.evaluate(scrollThrough, { step: POINTS_PER_FRAME, frameMs: FRAME_MS, points });
  await release?.();
  const end = await metrics();
  await page.close();
  return {
    frames: seen.frames,
    'over 16.7 ms': seen.late,
    'longest, ms': Math.round(seen.longest),
    'blank frames': seen.blank,
    'work per frame, ms': Number((((end.TaskDuration - start.TaskDuration) * 1000) / seen.frames).toFixed(1)),
    'most elements': seen.elements,
    'heap, MB': Number((end.JSHeapUsedSize / 1e6).toFixed(1)),
  };
}
