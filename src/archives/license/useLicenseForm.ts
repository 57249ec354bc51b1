import { useEffect, useMemo, useState } from 'react';
import { type FieldPath, useForm } from 'react-hook-form';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import type { AlarmType } from './alerts';
import {
  fields,
  groups,
  groupsToReset,
  isSettled,
  type LicenseGroup,
  type LicenseValues,
  ruleOf,
} from './fields';
import type { LicenseSubmission, ShopLicense } from './types';

const pathOf = (group: LicenseGroup, name: string) => `${group}.${name}` as FieldPath<LicenseValues>;

/**
 * The form over both tabs, filled with the stored certificates for as long as the user does not change them. Under
 * review nothing can be changed.
 */
export function useLicenseForm(license: ShopLicense | null | undefined, isAuditing: boolean) {
  const form = useForm<LicenseValues>({ mode: 'onChange' });
  /** The fields that may be changed; none outside of editing. */
  const [open, setOpen] = useState<ReadonlySet<string>>();
  const editing = open !== undefined;

  // Rules have to hold for the fields of a tab that was not drawn yet.
  useMemo(() => {
    for (const group of groups) {
      for (const [name, field] of Object.entries(fields[group]))
        form.register(pathOf(group, name), ruleOf(field));
    }
  }, [form]);

  useEffect(() => {
    if (!license || editing) return;
    const { businessLicense, foodBusinessLicense, legalPersonInfo } = license;
    if (businessLicense) form.setValue('qualification.businessLicense', businessLicense);
    if (foodBusinessLicense) form.setValue('qualification.foodLicense', foodBusinessLicense);
    if (legalPersonInfo) form.setValue('legalPerson.legalPersonInfo', legalPersonInfo);
  }, [license, editing, form]);

  const startEditing = (alarms: AlarmType[]) => {
    for (const group of groupsToReset(alarms)) form.setValue(group, {});
    const unsettled = groups.flatMap((group) =>
      Object.entries(fields[group]).flatMap(([name, field]) => {
        const path = pathOf(group, name);
        return isSettled(field, form.getValues(path)) ? [] : path;
      }),
    );
    setOpen(new Set(unsettled));
    return form.trigger();
  };

  const replaceGroup = usePersistFn((group: LicenseGroup, values: object) => {
    form.setValue(group, values);
    setOpen(
      (now) => now && new Set([...now, ...Object.keys(fields[group]).map((name) => pathOf(group, name))]),
    );
  });

  const context = useMemo(
    () => ({
      form,
      editing,
      isOpen: (group: LicenseGroup, name: string) => !isAuditing && !!open?.has(pathOf(group, name)),
      replaceGroup,
    }),
    [form, editing, isAuditing, open, replaceGroup],
  );
  return { form, editing, context, startEditing, stopEditing: () => setOpen(undefined) };
}

/** What is sent for a shop: a licence is valid from the day on which it was registered. */
export const submissionOf = (
  { qualification, legalPerson }: LicenseValues,
  shopId: string,
): LicenseSubmission => {
  const { businessLicense, foodLicense } = qualification;
  return {
    businessLicense: { ...businessLicense, startDate: businessLicense?.registrationDate },
    foodBusinessLicense: { ...foodLicense, startDate: foodLicense?.registrationDate },
    legalPersonInfo: legalPerson.legalPersonInfo,
    shopId,
  };
};
