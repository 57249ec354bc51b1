import type { PropsWithChildren } from 'react';
import { useAuth } from '../stores/useAuth';

interface PermissionProps {
  /** A privilege code, alone or with a further condition; one that is not set counts as met. */
  permission: string | readonly [code: string, condition?: boolean];
}

/** Shows its children to a user who holds the privilege. */
export function Permission({ permission, children }: PropsWithChildren<PermissionProps>) {
  const [code, condition = true] = typeof permission === 'string' ? [permission] : permission;
  const held = useAuth(({ currentPrivilege }) => currentPrivilege.includes(code));
  return held && condition ? children : null;
}
