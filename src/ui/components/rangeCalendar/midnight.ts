import 'react-native-ui-datepicker';

// The calendar's package rewrites how dates are written out, and on phones writes midnight as hour 24. Its
// date library reads that as the next day: the first day of a range would move on by one.
const write = Date.prototype.toLocaleString;

Date.prototype.toLocaleString = function (...args: Parameters<typeof write>) {
  return write.apply(this, args).replace(' 24:', ' 00:');
};
