/** Ids go back to the service as they came; the host gives them as texts. */
export type Id = string | number;

export interface RepairFile {
  fileName?: string;
  url: string;
}
