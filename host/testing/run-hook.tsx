import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentType, Fragment, type PropsWithChildren, useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished } from 'vitest';

/** Runs a hook in its own component, inside `Around`. `current` is the result of the last render. */
export async function runHook<Result, Props = undefined>(
  client: QueryClient,
  useHook: (props: Props) => Result,
  initial?: Props,
  Around: ComponentType<PropsWithChildren> = Fragment,
) {
  const root = createRoot(document.createElement('div'));
  const drawings: Result[] = [];
  function Probe({ hookProps }: { hookProps: Props }) {
    const result = useHook(hookProps);
    useEffect(() => {
      drawings.push(result);
    });
    return null;
  }
  const show = (hookProps: Props) =>
    root.render(
      <QueryClientProvider client={client}>
        <Around>
          <Probe hookProps={hookProps} />
        </Around>
      </QueryClientProvider>,
    );
  show(initial as Props);
  onTestFinished(() => root.unmount());
  await expect.poll(() => drawings.length).toBeGreaterThan(0);
  return {
    get current() {
      return drawings.at(-1)!;
    },
    drawings,
    hide: () => root.unmount(),
    show,
  };
}
