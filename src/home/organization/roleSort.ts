import type { OrganizationMember } from './organizationApi';

/** Those in charge first, where the service marks them at all. */
export const roleSort = (members: OrganizationMember[]) =>
  members.some(({ isUserType }) => isUserType)
    ? [...members.filter(({ isHead }) => isHead), ...members.filter(({ isHead }) => !isHead)]
    : members;
