/**
 * Types the one call the web build makes; error, reply and parsed data may each be null.
 */
declare module 'branch-sdk' {
  const service: {
    init: (
      key: string,
      options: object | undefined,
      done: (error: Error | string | null, reply: { data_parsed?: object | null } | null) => void,
    ) => void;
  };
  export default service;
}
