import dayjs from 'dayjs';

/** The ways in which a recognised text writes a day. */
const forms = [/(\d{4})年(\d{1,2})月(\d{1,2})日/, /(\d{4})(\d{2})(\d{2})/, /(\d{4})-(\d{2})-(\d{2})/];

/** A day that was read from a photo, as "YYYY-MM-DD". */
export const formatOcrDate = (text?: string) => {
  const found = forms.map((form) => form.exec(text ?? '')).find(Boolean);
  if (!found) return null;
  const [, year, month = '', day = ''] = found;
  return dayjs(`${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`).format('YYYY-MM-DD');
};
