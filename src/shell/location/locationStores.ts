/** The app-wide location store, under the name agreed for it. */
export { useLocation } from './useLocation';
