import { randomUUID } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { serviceAddress } from '../addresses';
import { photos } from '../media/pictures';
import { paths } from '../paths';
import { refusal } from '../refusal';

const uploads = new Map<string, File>();

const drawing = (svg: string) => new Response(svg, { headers: { 'Content-Type': 'image/svg+xml' } });

/** What learners have uploaded since the back end started, and the media of the sample posts. */
async function findMedium(path: string): Promise<Response | undefined> {
  const [folder, file = ''] = path.split('/');
  const [name = '', ending] = file.split('.');
  const upload = uploads.get(name);
  const isVideo = upload?.type.startsWith('video') ?? name === 'parcel';
  // The media service keeps a still beside each video. Here all videos share one.
  if (isVideo && ending === 'jpg') return drawing(photos.storeroom());
  if (folder === 'shared' && upload) return new Response(upload, { headers: { 'Content-Type': upload.type } });
  if (folder !== 'posts') return undefined;
  if (isVideo)
    return new Response(await readFile('backend/media/parcel.mp4'), { headers: { 'Content-Type': 'video/mp4' } });
  return name in photos ? drawing(photos[name as keyof typeof photos]()) : undefined;
}

export const routes = paths(({ post }) => {
  post('media', async (c) => {
    const { file } = await c.req.parseBody();
    if (!(file instanceof File)) throw refusal(400, 'NotSpecified', 'The request holds no file.');
    const id = randomUUID();
    uploads.set(id, file);
    const kind = file.type.startsWith('image') ? 'image' : 'video';
    return { url: `${serviceAddress}/cdn/media/${kind}/upload/shared/${id}.${file.name.split('.').at(-1)}` };
  });
}).get('/cdn/media/:kind/upload/*', async (c, next) => {
  // The app puts the size that it wants between the folder and the rest of the path.
  const path = c.req.path.replace(/^.*?\/upload\/(?:c_[^/]+\/)?/, '');
  return (await findMedium(path)) ?? next();
});
