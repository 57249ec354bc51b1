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

/** A text on a picture; places and sizes in the picture's pixels. */
export interface TextOnImage {
  text: string;
  position: { x: number; y: number };
  textSize: number;
  color: string;
}

/** A picture on a picture. */
export interface ImageOverlay {
  /** The address of the upper picture. */
  overlay: string;
  position: { x: number; y: number };
}

export interface ImageFiles {
  /** The picture's proportions; a large picture may tell a smaller size. Rejects when it cannot be read. */
  readSize(uri: string): Promise<Size>;
  /** Writes a copy of a picture and returns its address. */
  copy(uri: string, settings: CopySettings): Promise<string>;
}
