/** The text with plain digits and signs: a Chinese keyboard may give full-width ones. */
export const halfWidth = (text: string) => text.normalize('NFKC');
