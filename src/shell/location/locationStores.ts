export { useLocation } from './useLocation';
