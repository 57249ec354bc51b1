export interface PickedDocument {
  uri: string;
  name?: string;
  type: string;
  /** In bytes, where the phone tells. */
  size?: number;
}

export interface DocumentPicker {
  /**
   * Offers files of the given MIME types, or all. Rejects with an error whose code is "DOCUMENT_PICKER_CANCELED"
   * when the user turns away.
   */
  pick(options: { multiple: boolean; types?: string[] }): Promise<PickedDocument[]>;
}
