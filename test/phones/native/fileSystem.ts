import type { Device } from './device';
import type { ExpoClasses } from './expo';

/** The native half of expo-file-system, over the device's `files`. */
export const createFileSystemModule = ({ files, realm }: Device, { SharedObject }: ExpoClasses) => {
  class Entry {
    constructor(readonly uri: string) {}
    validatePath() {}
  }

  class FileSystemFile extends Entry {
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return files.get(this.uri)?.length ?? 0;
    }
    async bytes() {
      const bytes = files.get(this.uri);
      if (!bytes) {
        throw new Error(`There is no file ${this.uri}`);
      }
      return realm.Uint8Array.from(bytes);
    }
    delete() {
      files.delete(this.uri);
    }
  }

  class FileSystemDownloadTask extends SharedObject {
    async start(_url: string, { uri }: Entry) {
      files.set(uri, new Uint8Array(1));
      return uri;
    }
  }

  return {
    FileSystemFile,
    FileSystemDirectory: Entry,
    FileSystemDownloadTask,
    FileSystemUploadTask: class extends SharedObject {},
    cacheDirectory: 'file:///cache/',
    documentDirectory: 'file:///documents/',
  };
};
