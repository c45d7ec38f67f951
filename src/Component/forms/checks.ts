import {toast} from '../../host/toast';

/** Rules in the order in which they are told: what must hold, what to say when it does not, and the field it is about. */
export type Checks = readonly (readonly [holds: unknown, message: string, field?: string])[];

export interface FieldFinder {
  showField: (name: string) => void;
}

/** Whether all rules hold. The first that does not says so and brings its field into view. */
export function checks(rules: Checks, form?: FieldFinder | null): boolean {
  const broken = rules.find(([holds]) => !holds);
  if (!broken) return true;
  const [, message, field] = broken;
  toast(message);
  if (field) form?.showField(field);
  return false;
}
