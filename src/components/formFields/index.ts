import { Checkbox } from './Checkbox';
import { DatePicker } from './DatePicker';
import { Input } from './Input';
import { Photos } from './Photos';
import { Picker } from './Picker';
import { Selector } from './Selector';

/** Fields of a form, each by its name in the form that `FormProvider` gives. */
const formFields = { Input, Photos, Picker, Selector, Checkbox, DatePicker };

export { FormProvider, useFormContext } from './FormContext';
export { formFields as Filed };
export default formFields;
