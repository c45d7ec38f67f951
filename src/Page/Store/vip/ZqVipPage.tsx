/*
 * Loads the member's record and shows a swiped card for each level, the privileges and the latest
 * growth. The level from the record goes to `Levels`, which starts its cards there and passes it
 * on to the arc. From then on each turned card tells the arc by ref which level to show.
 * `Privileges` and `VipGrowthCard` make their own requests, so they fill in later.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Carousel} from '../../../Component/Carousel';
import {Living} from '../../../Component/Living';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {AppLoginInfo} from '../../../globals';
import {ossImageUrl} from '../../../host/images';
import * as s from '../../../style';
import type {Flag} from '../../../util';
import {Privileges} from './Privileges';
import {VipGrowthCard, VipTitle} from './VipGrowthCard';
import {VipLevelProgress} from './VipLevelProgress';
import {VipNavBar, vipGround} from './VipNavBar';
import {VipPrivilegeTable} from './VipPrivilegeTable';

/**
 * Either part may be missing; the level then counts as 0, below the first card.
 */
interface Centre {
  member_vip_info?: {level?: Flag};
}

/** The member's VIP level among the ten, what it brings and how it grew. */
export default class ZqVipPage extends RecordPage<object, Centre> {
  /**
   * The minimum height lets the dark ground fill the screen even when the content is short.
   */
  protected contentStyle = {...vipGround, padding: 0, paddingBottom: 40, minHeight: s.SCREEN_HEIGHT};
  protected load = () => ask('user/center');
  protected head = () => <VipNavBar title="我的VIP" />;
  protected draw({member_vip_info}: Centre) {
    return (
      <>
        <Levels own={Number(member_vip_info?.level) || 0} />
        <View style={s.mt_24}>
          <VipTitle text="VIP专享权益" />
          <Privileges />
        </View>
        <VipGrowthCard />
      </>
    );
  }
}

/**
 * Index and level differ by one: `levData[0]` is level 1.
 */
const {levData} = VipPrivilegeTable;
/** A card for each level, the member's own first in sight; the arc below follows. */
class Levels extends Living<{own: number}> {
  /**
   * Both children are steered by calls on their refs, so this class needs no state of its own.
   */
  private arc = createRef<VipLevelProgress>();
  private cards = createRef<Carousel>();

  /**
   * React has set the children's refs by the time this runs. Level 7 opens card 6; levels 0 and 1
   * both open card 0, which is why the index is held at 0 or above. The arc is set here as well,
   * so its first level does not depend on the carousel reporting a page.
   */
  componentDidMount() {
    const at = Math.max(0, this.props.own - 1);
    this.cards.current?.goTo(at, false);
    this.show(at);
  }
  /**
   * `at` must be an index into `levData`, 0 to 9.
   */
  private show = (at: number) => this.arc.current?._setData(levData[at]!);

  /**
   * For own level 3, card 2 reads "已达成", card 3 "当前等级" and card 4 "继续交易，提升等级".
   */
  render() {
    const {own} = this.props;
    return (
      <>
        <Carousel ref={this.cards} swipes style={styles.cards} onPage={this.show}>
          {levData.map(({level, backgroundImage}) => (
            <View key={level} style={[s.flexRow, s.aCenter, s.gap_12, styles.card]}>
              <Image source={{uri: ossImageUrl(backgroundImage)}} style={s.fill} />
              <PlaceholderImage url={AppLoginInfo?.avatar} style={styles.avatar} />
              <View>
                <Text style={styles.level}>VIP{level}</Text>
                <Text style={[s.fs_12, s.c_w, s.mt_4]}>
                  {level === own ? '当前等级' : level < own ? '已达成' : '继续交易，提升等级'}
                </Text>
              </View>
            </View>
          ))}
        </Carousel>
        <VipLevelProgress ref={this.arc} data={{level: own}} />
      </>
    );
  }
}

/**
 * The hidden overflow cuts the background image to the card's round corners.
 */
const styles = StyleSheet.create({
  cards: {height: 130, marginBottom: 16},
  card: {flex: 1, marginHorizontal: 15, paddingHorizontal: 20, borderRadius: 12, overflow: 'hidden'},
  avatar: {width: 54, height: 54, borderRadius: 27, borderWidth: 1, borderColor: s.colorW},
  level: {...s.c_w, ...s.fw_b, fontSize: 26},
});
