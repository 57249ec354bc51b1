/** A mobile number of the mainland. */
export const phonePattern = /^1[3-9]\d{9}$/;

export const codePattern = /^\d{5}$/;

/** 6 to 16 characters with a digit, a letter and a third kind of character. */
export const passwordPattern = /^(?=.*\d)(?=.*[A-Za-z])(?=.*[^\dA-Za-z]).{6,16}$/;
