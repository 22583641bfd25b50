import { forwardRef, memo, type ForwardRefRenderFunction, type PropsWithoutRef } from 'react';

/** Returns a component that renders again only when a prop changes, and that forwards its ref. */
export function withMemoRef<Handle, Props extends object>(draw: ForwardRefRenderFunction<Handle, PropsWithoutRef<Props>>) {
  return memo(forwardRef<Handle, Props>(draw));
}
