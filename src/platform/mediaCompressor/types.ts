interface VideoSettings {
  /** The longest side in pixels; the compressor chooses it when absent. */
  maxSize?: number;
  /** How rarely the progress is told. */
  progressDivider?: number;
}

/** Writes smaller copies of photos and videos and returns their addresses. */
export interface MediaCompressor {
  compressImage(uri: string): Promise<string>;
  compressVideo(uri: string, settings?: VideoSettings): Promise<string>;
}
