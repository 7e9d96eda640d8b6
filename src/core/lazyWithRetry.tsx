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

/** The code of a component did not load. */
export class FailedLoad extends Error {
  override name = 'FailedLoad';

  constructor(
    cause: Error,
    /** To be called once the learner has been told: whoever asks for the code again may have a connection by then. */
    readonly forget: () => void,
  ) {
    super(cause.message, { cause });
  }
}

/**
 * A component whose code loads when it is first shown: `lazyWithRetry(() => import('./Course'), 'Course')`. One that has
 * been preloaded shows at once, without a moment of waiting.
 */
export function lazyWithRetry<Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
  options?: RetryOptions,
) {
  let loading: Promise<ComponentType<Props>> | undefined;
  /** What the component waits for. A failure stays until the learner has been told. */
  let shown: typeof loading;

  const start = () => {
    const promise: Promise<ComponentType<Props>> = retryPromise(load, options).then(
      (module) => {
        // Where React finds these, it reads the value without waiting.
        Object.assign(promise, { status: 'fulfilled', value: module[name] });
        return module[name];
      },
      (error) => {
        loading = undefined;
        throw new FailedLoad(error, () => {
          shown = undefined;
        });
      },
    );
    return promise;
  };
  const preload = () => {
    loading ??= start();
    return loading;
  };

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each screen, as the app's code loads
  function Screen(props: Props) {
    shown ??= preload();
    const Content = use(shown);
    return <Content {...props} />;
  }
  return Object.assign(Screen, { preload });
}
