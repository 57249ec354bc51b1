import type { RoleInfo } from '../stores/types';

/** What a role is. A third party may be a disinfection company and an auditor at once, or neither. */
export const kindsOf = ({ roleCategory, roleName }: Partial<RoleInfo> = {}) => {
  // Roles may name it by a number.
  const category = String(roleCategory);
  const isThirdParty = category === '3';
  return {
    isBrandStaff: category === '1' || category === 'CORP',
    isShopStaff: category === '2',
    isThirdParty,
    isDisinfection: (isThirdParty || category === 'DISINFECTION') && (roleName?.includes('消杀') ?? false),
    isAuditor: isThirdParty && (roleName?.includes('二方') ?? false),
  };
};

export type RoleKinds = ReturnType<typeof kindsOf>;

/** The role as requests name it to the services. */
export const roleTypeOf = (role?: Partial<RoleInfo>) => {
  const { isBrandStaff, isShopStaff, isThirdParty, isDisinfection } = kindsOf(role);
  if (!role?.roleCategory || isBrandStaff) return 'CORP';
  if (isShopStaff) return 'SHOP';
  if (isThirdParty) return isDisinfection ? 'DISINFECTION' : 'SUPPLIER';
  return role.roleCategory;
};
