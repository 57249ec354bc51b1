import { create } from 'zustand';
import type { Id } from '../http/types';
import { useOrderReview } from './orderApi';
import { type RatingResult, showRatingPopup } from './showRatingPopup';

/** Ratings that were given but not sent yet, by order. */
const useDrafts = create<Record<string, RatingResult>>()(() => ({}));

/** Asks for the rating of an order, and sends it; what was typed stays for the next try until the service has it. */
export const useRating = () => {
  const { mutateAsync: review } = useOrderReview();

  const ask = (id: Id) =>
    showRatingPopup(useDrafts.getState()[id], (draft) => useDrafts.setState({ [id]: draft }));

  const send = async (id: Id, { rating, text }: RatingResult) => {
    await review({ id, rating, description: text });
    useDrafts.setState(({ [id]: _, ...others }) => others, true);
  };
  return { ask, send };
};
