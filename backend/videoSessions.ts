/** Who watches the cameras of which shop, and what they do there. */
interface VideoSession {
  id: string;
  shopId: string;
  nickName: string;
  beats: number;
  operations: { operationType: string; channelName?: string; operatedAt: string }[];
  /**
   * Lapsed sessions stay in the list with their operations, but take no more beats or reports.
   */
  lapsed: boolean;
}

/** The newest first. */
export const videoSessions: VideoSession[] = [];

let lastId = 0;

export const openSession = (shopId: string, nickName: string) => {
  lastId += 1;
  const id = `session-${lastId}`;
  videoSessions.unshift({ id, shopId, nickName, beats: 0, operations: [], lapsed: false });
  return id;
};

/**
 * A lapsed session is treated like an unknown id, which makes the callers below answer false.
 */
const living = (id: string) => videoSessions.find((session) => session.id === id && !session.lapsed);

/** Tells whether the session still lives. */
export const beatSession = (id: string) => {
  const session = living(id);
  if (session) session.beats += 1;
  return Boolean(session);
};

/**
 * push gives the new length, at least 1, so true means recorded; without a living session it gives
 * undefined, hence false.
 */
export const reportOperation = ({
  sessionId,
  ...operation
}: VideoSession['operations'][number] & { sessionId: string }) =>
  Boolean(living(sessionId)?.operations.push(operation));

/**
 * Ends the sessions opened so far; later ones start alive.
 */
export const lapseSessions = () => {
  for (const session of videoSessions) session.lapsed = true;
};
