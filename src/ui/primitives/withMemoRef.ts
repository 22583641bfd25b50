/*
 * Lets a draw function take a ref and skip renders with equal props.
 */
import { forwardRef, memo, type ForwardRefRenderFunction, type PropsWithoutRef } from 'react';

export function withMemoRef<Handle, Props extends object>(draw: ForwardRefRenderFunction<Handle, PropsWithoutRef<Props>>) {
  return memo(forwardRef<Handle, Props>(draw));
}
