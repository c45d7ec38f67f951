/** "A级"; ungraded flowers, "统货", have none. */
export const flowerGrade = (specifications = ''): string =>
  specifications && specifications !== '统货' ? `${specifications}级` : specifications;
/** The same with the length that it stands for: "A级(60-70cm)". */
export const gradeWithSize = ({
  specifications,
  goods_description: size,
}: {
  specifications?: string;
  goods_description?: string;
}): string => flowerGrade(specifications) + (size ? `(${size})` : '');
