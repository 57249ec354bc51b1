/** Ends a check that the user has turned away from; such an error has this `code`. */
export const turnedAway = '1003';

/** The cloud service's check that a living person, known by their face, holds the phone. */
export interface FaceCheck {
  /** What the service wants to know of the phone before it certifies a check; some phones give it as JSON text. */
  getMetaInfos(): Promise<string | object>;
  /**
   * Shows the check. Resolves when it has ended, whatever its outcome, which the service alone tells. Rejects with
   * an error that has a `code`.
   */
  verifyWith(certifyId: string, options: object, coloursJson: string): Promise<unknown>;
}
