/*
 * Joins one field of the licence form to the control that draws it. Kind and caption come from the
 * fields table, values and lock from the context of the licence screen, and a change goes back
 * through form.setValue. When the screen wants this field seen, the tab is asked to scroll to it.
 */
import { type ReactNode, useContext, useEffect, useRef } from 'react';
import { type FieldError, type FieldPath, useFormState, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { isOver } from './alerts';
import { ControllerRenderItem, type Term } from './ControllerRenderItem';
import { ScrollContext, useLicenseFields } from './FormContext';
import { fields, ControllerRenderItemType as kinds, type LicenseGroup, type LicenseValues } from './fields';

interface GroupFieldProps {
  group: LicenseGroup;
  name: string;
  placeholder?: ReactNode;
  extra?: ReactNode;
  className?: string;
  /** Reads a stored photo; when it fails the photo is not taken. */
  ocr?: (originUrl: string) => Promise<unknown>;
}

const validated = { shouldValidate: true, shouldDirty: true };

/** A field of the licence form, bound to its place there. */
export function GroupField({ group, name, ...look }: GroupFieldProps) {
  const { form, isOpen, wanted } = useLicenseFields();
  // Watches the whole group, as a term is read from two neighbours in it, endDate and
  // inconsistency.
  const values = (useWatch({ control: form.control, name: group }) ?? {}) as Record<string, unknown> & Term;
  const path = `${group}.${name}` as FieldPath<LicenseValues>;
  const { errors } = useFormState({ control: form.control, name: path });
  const frame = useRef<View>(null);
  const scrollTo = useContext(ScrollContext);
  // The effect depends on the object, not just on its path: a new object with the same path
  // scrolls again.
  useEffect(() => {
    if (wanted?.path === path) scrollTo(frame.current);
  }, [wanted, path, scrollTo]);
  const field = fields[group][name];
  // Stands after the hooks, which React needs in the same order on every render.
  if (!field) return null;
  const { type, caption } = field;
  const { endDate, inconsistency } = values;
  const isTerm = type === kinds.DATE_RANGE;

  // A text goes to the field's own path. A term is taken apart: { endDate: '9999-12-31',
  // inconsistency: true } is written to those two fields of the group.
  const change = (value: string | Term) => {
    if (typeof value === 'string') return form.setValue(path, value, validated);
    // Checked by the next press of the screen's button, as what a photo fills in is.
    form.setValue(`${group}.endDate` as FieldPath<LicenseValues>, value.endDate);
    form.setValue(`${group}.inconsistency` as FieldPath<LicenseValues>, value.inconsistency);
  };

  return (
    <View ref={frame}>
      <ControllerRenderItem
        {...look}
        type={type}
        label={type === kinds.UPLOAD ? undefined : caption}
        value={isTerm ? { endDate, inconsistency } : (values[name] as string | undefined)}
        onChange={change}
        isLocked={!isOpen(group, name)}
        isExpired={isTerm && isOver(endDate)}
        error={form.getFieldState(path, { ...form.formState, errors }).error as FieldError | undefined}
      />
    </View>
  );
}
