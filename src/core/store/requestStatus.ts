/** Each request of a feature keeps two fields in its slice: `<name>Loading`, and `<name>Error` ("" when there is none). */
export type RequestStatus<Name extends string> = Record<`${Name}Loading`, boolean> & Record<`${Name}Error`, string>;

export const idleRequests = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(
    names.flatMap((name) => [
      [`${name}Loading`, false],
      [`${name}Error`, ''],
    ]),
  ) as RequestStatus<Name>;
