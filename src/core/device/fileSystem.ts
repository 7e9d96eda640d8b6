export const FileSystem = { wwwDirectory: '' };
