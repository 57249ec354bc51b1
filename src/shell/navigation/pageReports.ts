import { report } from '../report';
import { useAuth } from '../stores/useAuth';

/** Tells the usage log each page that a logged-in user comes to. */
export const pageReports = () => {
  let last: string | undefined;
  let hasReported = false;
  return {
    see: (page: string | undefined) => {
      if (!page || page === last) return;
      const prePage = hasReported ? last : '';
      last = page;
      if (useAuth.getState().loginStatus !== 'login') return;
      hasReported = true;
      report({ type: 'page', page, prePage });
    },
  };
};
