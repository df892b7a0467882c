import { useEffect } from 'react';

const forms = new Set<object>();

/** Whether any form holds work that is not saved, also one beneath another screen. */
export const holdsUnsavedWork = () => forms.size > 0;

export function useUnsavedForm(unsaved: boolean) {
  useEffect(() => {
    if (!unsaved) return;
    const form = {};
    forms.add(form);
    return () => {
      forms.delete(form);
    };
  }, [unsaved]);
}
