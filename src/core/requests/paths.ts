import type { IdsOf, OwnPath, Path, ReplyOf } from './endpoints';

/** An id is one segment, whatever it holds. Even percent-encoded, a segment of dots would lead elsewhere. */
const toSegment = (id: string | number | undefined) => {
  const segment = encodeURIComponent(id ?? '');
  return /^\.\.?$/.test(segment) ? segment.replaceAll('.', '%252E') : segment;
};

export const pathFrom =
  (template: string) =>
  (...ids: (string | number)[]) => {
    let next = 0;
    return template.replace(/<\w+>/g, () => toSegment(ids[next++]));
  };

/** A path that only one feature asks. */
export const pathTo = <Template extends OwnPath>(template: Template, ...ids: IdsOf<Template>) =>
  pathFrom(template)(...ids) as Path<ReplyOf<Template>>;
