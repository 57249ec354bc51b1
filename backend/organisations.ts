import { emptyShops, type Organisation, organisations, shops } from './samples/shops';
import type { SampleUser } from './samples/users';

const within = (id: number, nodes = organisations): number[] => {
  const all = (node: Organisation): number[] => [node.id, ...(node.children ?? []).flatMap(all)];
  return nodes.flatMap((node) => (node.id === id ? all(node) : within(id, node.children ?? [])));
};

/** The shops of an organisation and of all beneath it; every shop without one. */
export const shopsOf = (organisationId?: unknown) => {
  const all = [...shops, ...emptyShops];
  if (!organisationId) return all;
  const groups = within(Number(organisationId));
  return all.filter(({ groupId }) => groups.includes(groupId));
};

/** Those of them that are the user's. */
export const ownShops = ({ shopIds }: SampleUser, organisationId?: unknown) => {
  const own = new Set(shopIds);
  return shopsOf(organisationId).filter(({ shopId }) => own.has(shopId));
};
