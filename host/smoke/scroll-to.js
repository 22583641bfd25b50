/** Stands in for the animation package's function, which needs native code. */
export function scrollTo(animatedRef, x, y, animated) {
  const view = animatedRef();
  const tag = typeof view === 'number' ? view : view?.__nativeTag;
  const node = tag && global.nativeFabricUIManager.findShadowNodeByTag_DEPRECATED(tag);
  if (node) global.nativeFabricUIManager.dispatchCommand(node, 'scrollTo', [x, y, animated]);
}
