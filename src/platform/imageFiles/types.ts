export interface Size {
  width: number;
  height: number;
}

export interface CopySettings {
  /** The box that the copy fits in; a smaller picture keeps its size. */
  box: Size;
  format: 'JPEG' | 'PNG';
  /** From 0 to 100. */
  quality: number;
}

export interface ImageFiles {
  /** The picture's proportions; a large picture may tell a smaller size. Rejects when it cannot be read. */
  readSize(uri: string): Promise<Size>;
  /** Writes a copy of a picture and returns its address. */
  copy(uri: string, settings: CopySettings): Promise<string>;
}
