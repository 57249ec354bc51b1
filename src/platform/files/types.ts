interface FileStatus {
  name: string;
  /** In bytes. */
  size: number;
}

/** The phone's files. Each `file` is a plain path; Android's "content:" addresses of other apps can be read too. */
export interface Files {
  /** The app's own directory for what it can do without. */
  cacheDirectory(): string;
  /** Whether the file lies where the phone keeps it only for a while, so that the app may delete it. */
  isTemporary(file: string): boolean;
  /** Whether the file lies in the app's own folders on Android's external storage. */
  isExternal(file: string): boolean;
  /** The address under which a file can be shown and sent. */
  addressOf(file: string): string;
  /** The path behind such an address; any other text as it is. */
  pathOf(address: string): string;
  exists(file: string): Promise<boolean>;
  makeDirectory(directory: string): Promise<void>;
  status(file: string): Promise<FileStatus>;
  list(directory: string): Promise<FileStatus[]>;
  /** Puts the bytes, given in base64, into a file. */
  write(file: string, base64: string): Promise<void>;
  /** SHA-256 of the file's bytes, in hexadecimal. */
  hash(file: string): Promise<string>;
  /** Replaces what stands at `target`, as the next two do. */
  copy(file: string, target: string): Promise<void>;
  /** Copies the bytes from `start` to before `end`. */
  copyRange(file: string, target: string, start: number, end: number): Promise<void>;
  move(file: string, target: string): Promise<void>;
  remove(file: string): Promise<void>;
  /** Adds a file to a form that a request sends. */
  append(form: FormData, field: string, file: FilePart): Promise<void>;
}

interface FilePart {
  uri: string;
  name: string;
  type: string;
}
