import { forwardRef, memo, type ForwardRefRenderFunction, type PropsWithoutRef } from 'react';

/** A component that is drawn again only when a property changes, and that hands on its reference. */
export function withMemoRef<Handle, Props extends object>(draw: ForwardRefRenderFunction<Handle, PropsWithoutRef<Props>>) {
  return memo(forwardRef<Handle, Props>(draw));
}
