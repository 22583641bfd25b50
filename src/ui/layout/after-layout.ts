/**
 * Calls back once phones have laid out what React has just rendered, until the returned function is called. Android runs a
 * view's commands, such as `focus` and `scrollTo`, before the layout of the same frame, and the first frame callback may
 * run before the layout has left the JS thread.
 */
export function afterLayout(callback: () => void): () => void {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(callback);
  });
  return () => cancelAnimationFrame(frame);
}
