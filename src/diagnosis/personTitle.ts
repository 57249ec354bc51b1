/** Somebody's name with the end of their phone number, "李强（0001）". */
export const personTitle = (person?: { nickname?: string; phone?: string }) =>
  `${person?.nickname ?? ''}（${person?.phone?.slice(-4) ?? ''}）`;
