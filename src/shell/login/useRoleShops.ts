import { useAuth } from '../stores/useAuth';
import { useQueryShops } from './userApi';

/** The shops that the user sees in the present role. */
export const useRoleShops = (options?: { enabled?: boolean }) => {
  const roleCategory = useAuth(({ currentRole }) => currentRole?.roleCategory);
  return useQueryShops({ queryKey: ['shops', roleCategory], params: { roleCategory }, ...options });
};
