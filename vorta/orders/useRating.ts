import { create } from 'zustand';
import type { Id } from '../http/types';
import { useOrderReview } from './orderApi';
import { type RatingResult, showRatingPopup } from './showRatingPopup';

/** Ratings that were given but have not reached the service, by order. */
const useDrafts = create<Record<string, RatingResult>>()(() => ({}));

/** Asks for the rating of an order, and sends it; one that fails is there for the next try. */
export const useRating = () => {
  const { mutateAsync: review } = useOrderReview();

  const ask = (id: Id) => showRatingPopup(useDrafts.getState()[id]);

  const send = async (id: Id, result: RatingResult) => {
    useDrafts.setState({ [id]: result });
    await review({ id, rating: result.rating, description: result.text });
    useDrafts.setState(({ [id]: _, ...others }) => others, true);
  };
  return { ask, send };
};
