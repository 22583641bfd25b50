/** Stands in for the animation package's function, which needs native code. */
export default function updateProps(viewDescriptors, updates) {
  const { findShadowNodeByTag_DEPRECATED: find, setNativeProps } = global.nativeFabricUIManager;
  viewDescriptors.value?.forEach(({ tag: view }) => {
    const node = find(view?.__nativeTag ?? view);
    if (node) setNativeProps(node, updates);
  });
}
