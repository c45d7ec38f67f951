/** "A级"; ungraded flowers and the sizes of consumables stand as they are. */
export const flowerGrade = (specifications = ''): string =>
  specifications + (/^[A-Z]+$/i.test(specifications) ? '级' : '');
