/** How the member rates a service. */
export const Evaluate = {
  None: 0,
  FarSatisfied: 1,
  Dissatisfy: 2,
  Normal: 3,
  Satisfaction: 4,
  QuiteSatisfied: 5,
} as const;

const sorry = '感谢您的评价，我们将持续改善服务';
const glad = '感谢您的评价，祝您生意兴隆';
export const thanks: Record<number, string> = {1: sorry, 2: sorry, 3: sorry, 4: glad, 5: glad};

/** What a rating can be about; two levels between the three choices have none. */
export const tagsOf: Record<number, string[] | undefined> = {
  5: ['热情周到', '积极回应', '高效解决问题', '耐心细致', '其他'],
  3: ['处理效率一般', '回复不热情', '没有完全理解我的需求', '其他'],
  1: ['敷衍搪塞', '不耐烦', '问题没得到解决', '应付冷漠', '其他'],
};
export const OTHER = '其他';

const fair = '中肯的评价是我们进步的阶梯，每一步都向着更好的服务迈进。';
export const encouragement: Record<number, string> = {
  5: '每一份好评都是我们心中最温暖的光，照亮前行的道路，激励我们不断超越。',
  4: fair,
  3: fair,
  2: fair,
  1: '即使是最严厉的批评，也是我们改善的动力，促使我们做得更好。',
};

export const levelOf = (score: unknown): number => Math.min(5, Math.max(0, Math.floor(Number(score) || 0)));
