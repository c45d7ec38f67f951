interface Reward {
  /** Name of its picture. */
  img: string;
  /** All that is in the pool after this day, and what the day has added. */
  title: string;
  desc: string;
}
/**
 * Yuan for grabbing orders first, lessons, yuan for the mall, and the value and length of the VIP card; after each
 * total stands what the day has added.
 */
type Day = [number, number, number, number, number, number, number, string, number];
const days: Day[] = [
  [99, 99, 1, 1, 5, 5, 28, '45天', 28],
  [149, 50, 2, 1, 15, 10, 46, '60天', 18],
  [199, 50, 4, 2, 25, 10, 78, '季度', 32],
  [249, 50, 6, 2, 40, 15, 106, '120天', 28],
  [299, 50, 9, 3, 55, 15, 134, '150天', 28],
  [349, 50, 12, 3, 75, 10, 156, '半年', 22],
  [399, 50, 16, 4, 105, 30, 198, '年费', 42],
];

/** What a week of study brings, day by day. */
export const SIGN_DATA: Reward[][] = days.map(
  ([grab, newGrab, lessons, newLessons, mall, newMall, card, length, newCard]) => [
    {img: 'hy_icon_sign_1.png', title: `优先抢单${grab}元现金红包`, desc: `今日+${newGrab}元`},
    {img: 'hy_icon_sign_2.png', title: `Zinquo学院精品课程${lessons}节`, desc: `今日+${newLessons}节`},
    {img: 'hy_icon_sign_3.png', title: `Zinquo商城${mall}元现金红包`, desc: `今日+${newMall}元`},
    {img: 'hy_icon_sign_4.png', title: `Zinquo学院${card}元${length}会员`, desc: `今日+${newCard}元`},
  ],
);
/** The rewards after so many days. After the week they stay what they are. */
export const rewardsOf = (day: number): Reward[] => SIGN_DATA[Math.min(Math.max(day, 1), SIGN_DATA.length) - 1]!;
