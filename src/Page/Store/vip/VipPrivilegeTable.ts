/**
 * Holds the fixed texts and images of the privileges and builds the look of each level from a list
 * of colours. The privilege grid reads `data`; the level cards and the arc read `levData`.
 */
interface VipPrivilege {
  image: string;
  title: string;
  subTitle: string;
  /** It has a button with these words. */
  isCanUse?: boolean;
  /**
   * Both the label of the button and the key to its action in `Privileges`.
   */
  touch?: string;
}
export interface VipLevelTheme {
  level: number;
  backgroundImage: string;
  color: string;
}

/**
 * The position makes the level: the first colour gives level 1 with "vip_header_bg_lev_1.png".
 * Another colour adds a level, which needs its image and a higher limit in `VipLevelProgress`.
 */
const colours = [
  '#857255',
  '#8B635E',
  '#4E668D',
  '#5B9680',
  '#C28700',
  '#C8371B',
  '#3B3F7D',
  '#865331',
  '#9F4703',
  '#B23216',
];

/** What a VIP has more than others, and the look of each level. */
export const VipPrivilegeTable: {data: VipPrivilege[]; levData: VipLevelTheme[]} = {
  data: [
    {image: 'vip_limit_1.png', title: '专属会员标识', subTitle: '尊贵vip头像标识'},
    {image: 'vip_limit_2.png', title: '高效订单推送', subTitle: '抢单增速50%'},
    {image: 'vip_limit_3.png', title: '报价次数3次/笔', subTitle: '抢单概率大'},
    {image: 'vip_limit_4.png', title: '会员日买花材', subTitle: 'VIP成长积分×2', isCanUse: true, touch: '去看看'},
    {image: 'vip_limit_5.png', title: 'Zinquo学院会员', subTitle: '1200+节名师课程', isCanUse: true, touch: '去学习'},
    {image: 'vip_limit_6.png', title: '提现免费卡xx张', subTitle: '提现免手续费', isCanUse: true, touch: '去使用'},
  ],
  levData: colours.map((color, at) => ({
    level: at + 1,
    backgroundImage: `vip_header_bg_lev_${at + 1}.png`,
    color,
  })),
};
