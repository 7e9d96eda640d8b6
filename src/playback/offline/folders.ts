/** What has a folder of its own on the device. */
export type AssetEntity = 'lesson' | 'course' | 'collection' | 'playlist';

/** An id as the name of a folder, which leads to no other. */
export const folderName = (id: string): string => id.replace(/[^\w-]/g, '_');

/** Where the files of a copy lie, below the app's data folder. */
export const folderOf = (entity: AssetEntity, id: string): string => `downloads/${entity}s/${folderName(id)}`;
