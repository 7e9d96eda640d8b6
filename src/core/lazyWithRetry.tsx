import { type ComponentType, use } from 'react';

type RetryOptions = {
  /** How often to try in all. */
  retries?: number;
  interval?: number;
  /** Whether it is worth trying again after this failure. */
  errorFilter?: (error: unknown) => boolean;
};

export async function retryPromise<T>(load: () => Promise<T>, options: RetryOptions = {}): Promise<T> {
  const { retries = 3, interval = 500, errorFilter = () => true } = options;
  try {
    return await load();
  } catch (error) {
    if (retries <= 1 || !errorFilter(error)) throw error;
    await new Promise((resolve) => setTimeout(resolve, interval));
    return retryPromise(load, { retries: retries - 1, interval, errorFilter });
  }
}

/**
 * A component whose code loads when it is first shown: `lazyWithRetry(() => import('./Course'), 'Course')`. One that has
 * been preloaded shows at once, without a moment of waiting.
 */
export function lazyWithRetry<Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
) {
  let loaded: ComponentType<Props> | undefined;
  let loading: Promise<ComponentType<Props>> | undefined;

  const start = async () => {
    loaded = (await retryPromise(load))[name];
    return loaded;
  };
  // What has failed ahead of time is not tried anew when it is shown.
  const preload = () => {
    loading ??= start();
    return loading;
  };
  /** The learner has been told: whoever asks for it again may have a connection by now. */
  const forgetFailure = () => {
    if (!loaded) loading = undefined;
  };

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each screen, as the app's code loads
  function Screen(props: Props) {
    const Content = loaded ?? use(preload());
    return <Content {...props} />;
  }
  return Object.assign(Screen, { preload, forgetFailure });
}
