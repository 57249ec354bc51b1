/** Answers and photos on their way to the service. */
const pending = new Set<Promise<unknown>>();

/** Lets a submit wait for an answer that the user has given already. */
export const notePending = <Result>(answer: Promise<Result>) => {
  const forget = () => pending.delete(answer);
  pending.add(answer);
  answer.then(forget, forget);
  return answer;
};

/** Ends when the service has every answer given so far; fails when it has refused one. */
export const allAnswersTaken = async () => {
  while (pending.size) await Promise.all(pending);
};
