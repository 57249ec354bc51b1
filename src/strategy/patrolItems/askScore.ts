import { range } from 'es-toolkit';
import { Picker } from '@/ui/components/picker/Picker';

const word = (text: string) => [{ label: text, value: text }];

/**
 * Asks for the score of a fail, which lies between none and all of it; undefined when the user turns away. Where there is
 * nothing between, it is 0.
 */
export const askScore = async (scoreMax = 0): Promise<number | undefined> => {
  if (scoreMax <= 1) return 0;
  const scores = range(1, scoreMax).map((score) => ({ label: score, value: score }));
  const { action, values } = await Picker({ title: '请打分', columns: [word('得'), scores, word('分')] });
  return action === 'confirm' ? Number(values[1]) : undefined;
};

/** What the button of a judgement says, with the score that it gives where there is one. */
export const scoredName = (name: string, score?: number) =>
  score === undefined ? name : `${name} (${score}分)`;

/** What the button that asks for a score says. */
export const scoreTitle = ({ itemJudge, itemScore }: { itemJudge?: boolean; itemScore?: number }) =>
  itemJudge !== true && itemScore ? `${itemScore} 分` : '打分';
