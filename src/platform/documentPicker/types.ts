export interface PickedDocument {
  uri: string;
  name?: string;
  type: string;
}

export interface DocumentPicker {
  /** Rejects with an error whose code is "DOCUMENT_PICKER_CANCELED" when the user turns away. */
  pick(options: { multiple: boolean }): Promise<PickedDocument[]>;
}
