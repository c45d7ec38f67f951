/** Shops with the most orders of the last festival. */
export const UnionFestivalTableRows = [
  {name: '花***花艺', number: '1647', price: '22.1万'},
  {name: '枝***花艺', number: '1579', price: '21.7万'},
  {name: '乐***花卉', number: '1571', price: '21.5万'},
  {name: '艾***花卉', number: '1541', price: '20.3万'},
  {name: '如***鲜花', number: '1513', price: '19.7万'},
];
/**
 * A fixed figure, not derived from the table rows above.
 */
export const JOINED = 43512;

export const PARTNERS =
  'Zinquo与抖音平台达成鲜花业务合作，Corvane作为Zinquo在抖音的官方运营方，为全国花店带来直播间鲜花订单。';
export const FESTIVAL =
  '今年七夕，Corvane在抖音的订单量和销售额双双刷新行业纪录。我们将持续投入，期待更多花店加入，一起接单、一起增长！';

/**
 * The position picks the picture: the first team takes team_td1.png, and a fifth would ask for
 * team_td5.png. The names are also React keys, so they must differ.
 */
export const teams = ['商品管理团队', 'Corvane运营团队', 'Corvane客服团队', '技术开发团队'];
/**
 * The position picks the numbered step picture, so a new step needs a picture too.
 */
export const joinSteps = ['点击入驻', '客服联系', '入驻成功'];

/**
 * Pairs of question and answer, in display order; the first four show before the list is opened.
 * `as const` types each entry as a pair, so taking it apart gives two definite strings.
 */
export const questions = [
  [
    '抖音上的鲜花品牌很多，为什么选择Corvane？',
    'Corvane拥有大量粉丝和多个每日开播的直播间，订单稳定，并且是Zinquo指定的抖音官方运营方。',
  ],
  ['入驻后花店需要做什么？', '不需要额外的工作。售前、售中和售后都由Corvane的工作人员处理，您只需做好花、准时送。'],
  [
    '单量和价格有保障吗？',
    '除直播间订单外，还有在Zinquo下单的众多鲜花经销商。价格随鲜花成本调整，保证花店有合理的利润。',
  ],
  ['已经绑定了其他抖音品牌，还能入驻吗？', '可以。解除绑定后即可入驻，如需协助，请点击右侧的客服按钮。'],
  ['入驻后有什么好处？', '您所在区域的直播间订单会通过Zinquo的指定单派给您，店铺也会获得更多曝光。'],
  ['位置比较偏的花店也能赚到钱吗？', '能。订单来自全国各地，系统会按区域直接派给附近的合作花店。'],
  ['服务是免费的吗？靠得住吗？', '免费。我们有200多人的花店服务团队，并为每家花店安排一对一运营。'],
  ['已经入驻了其他团购或外卖平台，还能加入吗？', '可以。只要是实体花店并通过资质审核，都可以加入。'],
] as const;
