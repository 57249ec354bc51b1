import { submitSafely } from '../answering/submits';
import { getStrategyStudyListDetail } from '../taskApi/studies';
import type { ServiceId } from '../types';
import type { RectificationListItem } from './rectification';

/** What was said with a step, as far as it is known. */
export interface StepContent {
  text?: string;
  files?: readonly unknown[];
}

const isSame = (one: StepContent, other: StepContent) =>
  (one.text ?? '').trim() === (other.text ?? '').trim() &&
  (one.files?.length ?? 0) === (other.files?.length ?? 0);

/**
 * Sends an answer, and never twice. When a reply is lost, `findTaken` gives the answer that the service has by now, if
 * any. Tells whether `content` counts: an earlier answer may have been taken in its place.
 */
export const submitAnswer = async (
  key: string,
  content: StepContent,
  send: () => Promise<unknown>,
  findTaken: () => Promise<StepContent | undefined>,
) => {
  let taken: StepContent | undefined;
  const isSent = await submitSafely(key, send, async () => {
    taken = await findTaken();
    return !!taken;
  });
  return taken?.text || taken?.files?.length ? isSame(taken, content) : isSent;
};

/** The submit with which a shop answers an issue of the main service, or objects to an AI finding. */
export const feedbackKey = (type: string | undefined, id: ServiceId) => `feedback ${type} ${id}`;

/** With what the submits of all steps of the task service's issue begin. */
export const stepsKey = (id: ServiceId) => `rectification ${id} `;

/** Gives what was said with a step, when it is the last that has happened to the issue. */
export const findStep = async (id: ServiceId, operateAction: string): Promise<StepContent | undefined> => {
  const issue = await getStrategyStudyListDetail<RectificationListItem>({ id });
  const last = issue?.process?.at(-1);
  return last?.operateAction === operateAction
    ? { text: last.remark, files: last.imageResources }
    : undefined;
};

/** Sends a step of an issue; each gets its own reply, whatever else is under way. The issue's history tells of it. */
export const submitStep = (
  id: ServiceId,
  operateAction: string,
  send: () => Promise<unknown>,
  content: StepContent = {},
) => submitAnswer(stepsKey(id) + operateAction, content, send, () => findStep(id, operateAction));
