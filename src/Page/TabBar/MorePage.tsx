/*
 * Turns a fixed table of services into a scrolling page: a group becomes a titled section, an
 * entry becomes a round icon with a name and a line of text. A tap hands the entry's route and its
 * optional parameters to `PushToPage`. The page keeps no state, so a new service needs only a new
 * row in the table.
 */
import {
  Activity,
  Flower2,
  Handshake,
  type LucideIcon,
  MapPinned,
  Rocket,
  Store,
  Trophy,
  Video,
} from 'lucide-react-native';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../Component/Gradient';
import {NavBar} from '../../Component/NavBar';
import {Touch} from '../../Component/Touch';
import {PushToPage, type RouteName} from '../../navigation';
import * as s from '../../style';
import {HomeSection} from './home/HomeSection';

/**
 * The render unpacks these by position, so the order matters and the labels are only hints.
 * `params` stands last because an entry may leave it out.
 */
type Entry = [
  title: string,
  text: string,
  Icon: LucideIcon,
  colours: [string, string],
  route: RouteName,
  params?: object,
];
/**
 * The order here is the order on screen. Titles, and the names within one group, serve as React
 * keys and must therefore be unique.
 */
const groups: [title: string, entries: Entry[]][] = [
  [
    '指数',
    [
      ['爆款榜', '什么花卖得好', Flower2, ['#FF9A87', '#F4504A'], 'HotStyleRankPage'],
      ['配送难度', '哪里不好送', MapPinned, ['#93C4FB', '#4183E6'], 'RiskAreaPage'],
      ['月度排行', '谁接单最多', Trophy, ['#FFD977', '#F3A91F'], 'FloristRankPage'],
      ['店铺体检', '怎样多接单', Activity, ['#8FDBA4', '#33AC63'], 'ShopCheckUpPage'],
    ],
  ],
  [
    '签约入驻',
    [
      ['花店加盟', '加入即可派单', Handshake, ['#84DCCF', '#22A79A'], 'TopicCorvaneUnionNewPage'],
      ['门店直卖', '全渠道帮您卖', Store, ['#FFC07A', '#F58634'], 'DirectSaleStoreFormPage'],
      ['短视频签约', '视频带来订单', Video, ['#FFB0C4', '#EC6189'], 'ShortVideoSignIntroPage'],
      ['小时达', '一小时送达', Rocket, ['#C3B0F7', '#8463DC'], 'SignUpPage', {type: 'hourlyReach'}],
    ],
  ],
];

/** Services that have no place of their own on the homes. */
export default function MorePage() {
  return (
    <View style={[s.flex1, s.bgc_bg]}>
      <NavBar title="更多" />
      <ScrollView contentContainerStyle={{paddingBottom: 24}}>
        {groups.map(([title, entries]) => (
          <HomeSection key={title} title={title}>
            <View style={[s.flexRow, s.flexWrap]}>
              {entries.map(([name, text, Icon, colours, route, params]) => (
                <Touch key={name} onPress={() => PushToPage(route, params)} style={[s.aCenter, styles.entry]}>
                  <Gradient colors={colours} angle={135} style={[s.center, styles.icon]}>
                    <Icon size={24} color={s.colorW} />
                  </Gradient>
                  <Text style={[s.fs_14, s.fw_m, s.c_3, s.ta_c, {marginTop: 8}]}>{name}</Text>
                  <Text style={[s.fs_11, s.c_9, s.ta_c, {marginTop: 3}]}>{text}</Text>
                </Touch>
              ))}
            </View>
          </HomeSection>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * A quarter of the width puts four entries in a row; a fifth would wrap to the next one.
 */
const styles = StyleSheet.create({
  entry: {width: '25%', paddingVertical: 10},
  icon: {width: 48, height: 48, borderRadius: 24},
});
