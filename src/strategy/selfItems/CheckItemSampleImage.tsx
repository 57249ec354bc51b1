import { SamplePictures } from '@/task/worksheet/SamplePictures';
import type { StrategyCheckItem } from '../task/records';

/** Shows what a check item should look like. */
export const CheckItemSampleImage = ({ simpleImages }: Pick<StrategyCheckItem, 'simpleImages'>) =>
  simpleImages?.length ? <SamplePictures pictures={simpleImages} /> : null;
