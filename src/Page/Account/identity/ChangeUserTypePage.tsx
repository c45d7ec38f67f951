/*
 * Offers the identities this login may work as and turns the whole app to the one pressed. `cards`
 * fixes texts, colours and order, `mayWorkAs` decides which of them are drawn, and `userType` from
 * the store marks the current one. A press goes from the row to `choose`, which asks for consent,
 * and on to `change`, which sets the identity and returns to the root. The button in the bar leads
 * to a separate page, where the recommended content is set.
 */
import {ChevronRight, Settings} from 'lucide-react-native';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {Gradient} from '../../../Component/Gradient';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {EventName_NKCustomer_WebReload_Listener, emit} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {UserType} from '../../../model/userType';
import {GoBack, GoToRoot, mayWorkAs, PushToPage} from '../../../navigation';
import {workAs} from '../../../services/member';
import type {RootState} from '../../../store';
import * as s from '../../../style';
import {getNkCustomerHtml} from '../../../webProjects';

/**
 * `bgColor` holds the two colours of the row's gradient, and `icon` is a part of a file name, not
 * an address.
 */
interface IdentityCard {
  type: UserType;
  title: string;
  desc: string;
  icon: string;
  bgColor: [string, string];
}
/**
 * Rows appear in this order. A `type` must not occur twice: it is the React key of its row, and
 * the search for the current card stops at the first match.
 */
const cards: IdentityCard[] = [
  {
    type: UserType.RECEIVE,
    title: '花店',
    desc: '接订单、买花材、学花艺、经营私域店铺',
    icon: 'Store',
    bgColor: ['#FFE9E7', '#FFF8F7'],
  },
  {
    type: UserType.RELEASE,
    title: '鲜花经销商',
    desc: '找花店、下订单、转单给全国花店制作配送',
    icon: 'Release',
    bgColor: ['#FFEFDC', '#FFF9F2'],
  },
  {
    type: UserType.SUPPLIER,
    title: '花材批发商',
    desc: '入驻成为批发商，即刻售卖花材',
    icon: 'Supplier',
    bgColor: ['#DFF4E6', '#F5FBF7'],
  },
  {
    type: UserType.HYTEACHER,
    title: '花艺师',
    desc: '晒花艺、售课程，塑造个人专属品牌',
    icon: 'HyTeacher',
    bgColor: ['#DAF4EE', '#F4FBF9'],
  },
  {
    type: UserType.HYORG,
    title: '培训机构',
    desc: '招学员、授花艺，培育专业花艺力量',
    icon: 'HyOrg',
    bgColor: ['#E1ECFE', '#F5F9FF'],
  },
  {
    type: UserType.BUYER,
    title: '订花人',
    desc: '去微商城买花，全国线下品质花店直供',
    icon: 'Buyer',
    bgColor: ['#FCE4F0', '#FEF6FA'],
  },
];
/**
 * `picture('Store')` asks for `zq_changeUserType/ChangeUserType_Store.png`, so a new card needs an
 * image whose name ends in its `icon`, in the same case.
 */
const picture = (name: string) => ({uri: imageUrl(`zq_changeUserType/ChangeUserType_${name}.png`)});
const WARNING =
  '切换为新身份之后，当前页面布局及功能模块将会发生改变。准确选择您的真实身份，才能让您体验到完整的功能和良好的用户体验！是否切换？';
const CHOOSE = '请选择您要切换的身份';

type Props = ReturnType<typeof fromStore>;
/**
 * The page reads just `userType` from these props. The other two are selected so that `connect`
 * draws the page again when one of them changes, and `mayWorkAs` is then asked anew for the cards.
 * Without them a login made while the page is open could leave old rows standing.
 */
const fromStore = ({zqData: {userType, isSubAccount, subAccountLimit}}: RootState) => ({
  userType,
  /** Whoever logs in here may be an employee, who changes only into what he may work as. */
  isSubAccount,
  subAccountLimit,
});

/** The identities a member can work in; each has a home, an order tab and menus of its own. */
class ChangeUserTypePage extends Page<object, object, Props> {
  private choose = async (card: IdentityCard) => {
    // Pressing the identity already in use changes nothing, so the member goes back without being
    // asked.
    if (card.type === this.props.userType) return GoBack();
    const ok = `确定切换“${card.title}”`;
    const question = {
      title: '身份切换',
      text: WARNING,
      align: 'left',
      ok,
      cancel: '暂不切换',
      closesOutside: true,
    } as const;
    // `change` starts after consent and inside `submit`; a refusal leaves both identity and route
    // as they were.
    if (await this.confirm(question)) await this.submit(() => this.change(card));
  };

  /**
   * For a buyer the page address is fetched and emitted while the old identity still holds, so
   * listeners have it before the tabs give way. For the other types nothing is awaited here.
   */
  private async change(card: IdentityCard) {
    // Buyers see this web page in place of the tabs.
    if (card.type === UserType.BUYER) emit(EventName_NKCustomer_WebReload_Listener, await getNkCustomerHtml());
    // The fetch above takes time, and the page may have been left meanwhile. Without this check a
    // late answer would still switch the identity and throw the member back to the root.
    if (this.gone) return;
    // The identity is set before the navigation, so that the root is entered under the new one and
    // not drawn first with the old tabs.
    workAs(card.type, card.title);
    GoToRoot();
  }

  /**
   * The login is looked up at the press, not at drawing. A visitor gets the login in place of the
   * settings, though switching identity on this page asks for none.
   */
  private openSettings = () => (AppIsLogin ? PushToPage('UserTypeSetPage') : NativeApi.getLoginfo());

  render() {
    // The search runs over the full list, not the offered one, so the heading can name an identity
    // that has no row. If nothing matches, the heading shows the request to choose and no row is
    // marked.
    const current = cards.find(({type}) => type === this.props.userType);
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <Image source={picture('Bg')} style={styles.top} resizeMode="stretch" />
        <NavBar
          title="身份切换"
          titleColor={s.colorW}
          LeftImageAttr={{tintColor: s.colorW}}
          backgroundColor={s.colorClear}
          lineColor={s.colorClear}
          rightContent={() => (
            <Touch onPress={this.openSettings} style={[s.flexRow, s.aCenter, s.gap_4, styles.settings]}>
              <Settings size={14} color={s.colorW} />
              <Text style={[s.fs_12, s.c_w]}>身份设置</Text>
            </Touch>
          )}
        />
        <View style={styles.heading}>
          <Text accessibilityRole="header" style={[s.c_w, s.fw_b, styles.large]}>
            {current ? `当前身份：${current.title}` : CHOOSE}
          </Text>
          {!!current && <Text style={[s.fs_14, s.c_w]}>{CHOOSE}</Text>}
        </View>
        <ScrollView contentContainerStyle={styles.cards}>
          {cards
            .filter(({type}) => mayWorkAs(type))
            .map(card => (
              <IdentityRow key={card.type} card={card} isCurrent={card === current} onPress={this.choose} />
            ))}
        </ScrollView>
      </View>
    );
  }
}

interface RowProps {
  card: IdentityCard;
  isCurrent: boolean;
  onPress: (card: IdentityCard) => void;
}
/**
 * The frame comes first among the children and is positioned absolutely, so it lies under icon and
 * texts. The current row carries a badge instead of the arrow but can still be pressed, which
 * leads back.
 */
const IdentityRow = ({card, isCurrent, onPress}: RowProps) => (
  <Touch onPress={() => onPress(card)} selected={isCurrent}>
    <Gradient colors={card.bgColor} style={[s.flexRow, s.aCenter, s.gap_8, styles.card]}>
      {isCurrent && <Image source={picture('Line')} style={styles.frame} resizeMode="stretch" />}
      <Image source={picture(card.icon)} style={styles.icon} />
      <View style={[s.flex1, s.gap_4]}>
        <Text style={[s.c_3, s.fw_b, styles.title]}>我是{card.title}</Text>
        <Text style={[s.fs_12, s.c_6]}>{card.desc}</Text>
      </View>
      {isCurrent ? <Text style={styles.badge}>当前身份</Text> : <ChevronRight size={18} color={s.color6} />}
    </Gradient>
  </Touch>
);

/**
 * `frame` must match the width of a card: the list pads 12 on both sides, hence the 24. On a
 * screen 375 wide that gives 351. A change to the padding in `cards` has to be repeated there.
 */
const styles = StyleSheet.create({
  top: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: s.NavBarHeight + 190},
  settings: {height: 44, paddingHorizontal: 12},
  heading: {paddingHorizontal: 20, paddingTop: 16, paddingBottom: 20, gap: 6},
  large: {fontSize: 22},
  cards: {paddingHorizontal: 12, paddingBottom: s.BottomInset + 16, gap: 12},
  card: {minHeight: 88, borderRadius: 12, padding: 12, overflow: 'hidden'},
  frame: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH - 24, height: '100%'},
  icon: {width: 48, height: 48, borderRadius: 24},
  title: {fontSize: 17},
  badge: {
    ...s.fs_12,
    ...s.c_w,
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: 8,
    lineHeight: 18,
    backgroundColor: s.colorTheme,
    borderBottomRightRadius: 10,
  },
});

export default connect(fromStore)(ChangeUserTypePage);
