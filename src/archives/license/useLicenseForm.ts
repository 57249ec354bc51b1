import { cloneDeepWith } from 'es-toolkit';
import { useEffect, useMemo, useRef, useState } from 'react';
import { type FieldPath, useForm } from 'react-hook-form';
import { useFoundDraft, useKeepDraft } from '@/shell/useDraft';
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

/** An editing that the end of the login or of the app has broken off. */
interface LicenseDraft {
  /** The certificates and alerts for which it was begun, as JSON; others have to be answered anew. */
  cause: string;
  values: LicenseValues;
  open: string[];
}

/**
 * The form over both tabs, filled with the stored certificates for as long as the user does not change them. A review
 * ends the editing.
 */
export function useLicenseForm(
  shopId: string,
  license: ShopLicense | null | undefined,
  isAuditing: boolean,
  isSending: boolean,
) {
  const form = useForm<LicenseValues>({ mode: 'onChange' });
  /** The fields that may be changed, by their paths; none outside of editing. */
  const [open, setOpen] = useState<ReadonlySet<string>>();
  const editing = open !== undefined;
  const [wanted, setWanted] = useState<{ path: string }>();

  const draft = `license ${shopId}`;
  /** Until the user goes on with it. */
  const [broken, setBroken] = useState(useFoundDraft<LicenseDraft>(draft));
  const cause = useRef('');
  const readDraft = () =>
    open ? { cause: cause.current, values: form.getValues(), open: [...open] } : broken;
  useKeepDraft(draft, readDraft, { isSending, form });

  // Rules have to hold for the fields of a tab that was not drawn yet.
  useMemo(() => {
    for (const group of groups) {
      for (const [name, field] of Object.entries(fields[group]))
        form.register(pathOf(group, name), ruleOf(field));
    }
  }, [form]);

  useEffect(() => {
    if (isAuditing) setOpen(undefined);
  }, [isAuditing]);

  useEffect(() => {
    if (!license || editing) return;
    const { businessLicense, foodBusinessLicense, legalPersonInfo } = license;
    if (businessLicense) form.setValue('qualification.businessLicense', businessLicense);
    if (foodBusinessLicense) form.setValue('qualification.foodLicense', foodBusinessLicense);
    if (legalPersonInfo) form.setValue('legalPerson.legalPersonInfo', legalPersonInfo);
  }, [license, editing, form]);

  const startEditing = (alarms: AlarmType[]) => {
    setBroken(undefined);
    cause.current = JSON.stringify([license, alarms]);
    if (broken?.cause === cause.current) {
      form.setValue('qualification', broken.values.qualification);
      form.setValue('legalPerson', broken.values.legalPerson);
      setOpen(new Set(broken.open));
      return form.trigger();
    }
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

  /** Brings the first field of these groups into view that the user still has to fill in or to correct. */
  const showMissing = (shown: readonly LicenseGroup[]) => {
    const paths = shown.flatMap((group) => Object.keys(fields[group]).map((name) => pathOf(group, name)));
    const path = paths.find((each) => form.getFieldState(each).invalid);
    setWanted(path && { path });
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
      isOpen: (group: LicenseGroup, name: string) => !!open?.has(pathOf(group, name)),
      replaceGroup,
      wanted,
    }),
    [form, editing, open, replaceGroup, wanted],
  );
  return {
    form,
    editing,
    /** Whether nothing is being written for the shop, or waits to be gone on with. */
    mayChangeShop: !editing && !broken,
    context,
    startEditing,
    showMissing,
    stopEditing: () => setOpen(undefined),
  };
}

/** What is sent for a shop: a licence is valid from the day on which it was registered. */
export const submissionOf = (values: LicenseValues, shopId: string): LicenseSubmission => {
  // The user may still be typing a word.
  const { qualification, legalPerson } = cloneDeepWith(values, (value) =>
    typeof value === 'string' ? value.replace(/\u2006/g, '') : undefined,
  );
  const { businessLicense, foodLicense } = qualification;
  return {
    businessLicense: { ...businessLicense, startDate: businessLicense?.registrationDate },
    foodBusinessLicense: { ...foodLicense, startDate: foodLicense?.registrationDate },
    legalPersonInfo: legalPerson.legalPersonInfo,
    shopId,
  };
};
