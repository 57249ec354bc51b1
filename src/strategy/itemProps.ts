import type { StrategyTaskStatus } from '@/task/vocabulary/strategyTaskEnums';
import type { TaskSubType } from '@/task/vocabulary/taskCommonEnums';
import type { CheckItemAnswer, ReviewResult, StrategyCheckItem } from './task/records';

/** What the parts of a check item's row are given. */

export interface CheckItemProps {
  data: StrategyCheckItem;
  disabled?: boolean;
  /** Asks whether the product is out of stock or not sold; of an expiry item, in place of its dates. */
  isValidity?: boolean;
  taskSubType?: TaskSubType;
}

export interface CheckItemResultProps {
  data: StrategyCheckItem;
  taskSubType?: TaskSubType;
}

/**
 * The editor of a patrol item. Each event names what changes in the answer; the card lays it over the newest answer and
 * adds `hasApply`, `itemJudge` and what follows from them.
 */
export interface PatrolEditorProps {
  data: StrategyCheckItem;
  onInappropriate: () => void;
  onDisqualified: (change: CheckItemAnswer) => void;
  onQualified: (change: CheckItemAnswer) => void;
  onRectify: (change: CheckItemAnswer) => void;
}

export interface ReviewItemProps {
  data: StrategyCheckItem;
  disabled?: boolean;
  /** Replaces the review of the item; the ids are added to it when it is sent. */
  onSave: (item: StrategyCheckItem, review: ReviewResult) => void;
}

export interface ReviewItemResultProps {
  data: StrategyCheckItem;
  taskStatus?: StrategyTaskStatus;
}
