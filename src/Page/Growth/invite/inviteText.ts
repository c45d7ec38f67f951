/** What the platform holds about a shop that invites others. */
export interface InvitingShop {
  store_name?: string;
  /** Address of its page on the web. */
  shorturl?: string;
  /** Province, city, district. */
  area_info?: string;
  store_qq?: string;
  store_address?: string;
}
interface InvitingMember {
  member_name?: string;
  member_mobile?: string;
}

/** What can be told about a shop: its name, and what the text says of it; '' when there is nothing to say. */
interface InviteFact {
  id: string;
  name: string;
  line: (shop: InvitingShop, member: InvitingMember) => string;
  /** Not even offered without it. */
  needs?: keyof InvitingShop;
}
const areaOf = ({area_info = ''}: InvitingShop) => area_info.replace('\t', ' ');
export const inviteFacts: readonly InviteFact[] = [
  // It chooses how the text begins.
  {id: '0', name: '营销文字', line: () => ''},
  {id: '1', name: '主页网址', line: ({shorturl}) => `我的主页是：${shorturl}。`, needs: 'shorturl'},
  {id: '2', name: '配送范围', line: shop => `配送范围：${areaOf(shop)}。`},
  {id: '3', name: '电话', line: (_, {member_mobile = ''}) => `电话：${member_mobile}`},
  {id: '4', name: 'QQ', line: ({store_qq}) => `QQ：${store_qq}`, needs: 'store_qq'},
  {id: '5', name: '地址', line: shop => `地址：${areaOf(shop)}${shop.store_address ?? ''}。`},
];
export const factsOf = (shop: InvitingShop): InviteFact[] => inviteFacts.filter(({needs}) => !needs || !!shop[needs]);

/** The shop introduces itself, with the facts that were ticked. */
export function inviteText(ticked: readonly string[], shop: InvitingShop, member: InvitingMember): string {
  const [praise, ...facts] = factsOf(shop).map(fact => ({...fact, isOn: ticked.includes(fact.id)}));
  const begins = praise!.isOn
    ? `我是${shop.store_name ?? ''}，多年从事鲜花配送服务，诚信第一，100%品质保障，欢迎通过“Zinquo”给我下单啊。`
    : `我是${member.member_name ?? ''}`;
  return [begins, ...facts.filter(({isOn}) => isOn).map(({line}) => line(shop, member))].join('\n');
}
