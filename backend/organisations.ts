import { emptyShops, type Organisation, organisations, shops } from './samples/shops';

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
