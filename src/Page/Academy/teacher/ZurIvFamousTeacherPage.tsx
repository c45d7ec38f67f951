/*
 * Shows the hall of famous florists, with a search by name, the bar of sorts and skills, and a
 * button to one's own page. The state is at the same time the list's parameters, so a new keyword,
 * sort or category reaches the request through `setState`. Follows are written into the loaded
 * rows on the spot, while a change on an opened page makes the list read again. The viewer's own
 * record comes from the store and decides the words on the button.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {Button} from '../../../Component/Button';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import Page from '../../../Component/Page';
import type {PagedList} from '../../../Component/PagedList';
import {AppIsLogin, isHyOrg, memberId} from '../../../globals';
import {hy_static_oss_url} from '../../../host/settings';
import {PushToPage} from '../../../navigation';
import {floristGate} from '../../../services/academy';
import {type RootState, store} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import * as s from '../../../style';
import {isOn, keyValueNotNull} from '../../../util';
import type {FamousTeacher} from '../home/api';
import {NameSearchBar} from '../NameSearchBar';
import {SwipeRefreshList} from '../SwipeRefreshList';
import {HyFamousTeacherCard} from './HyFamousTeacherCard';
import {FamousTeacherSort, HyFamousTeacherFilterBar} from './HyFamousTeacherFilterBar';

/**
 * Fills the store with the viewer's record; the page is drawn again through `fromStore` when it
 * arrives.
 */
const readOwn = () => void store.dispatch(getHyUserInfo());

/**
 * Passed whole to the list as `params`, so a field added here is also sent to the server.
 */
interface State {
  keyword: string;
  sort: string;
  category_id?: string;
}
const fromStore = ({hyUser}: RootState) => ({own: hyUser.memberInfo});

/** The hall of the academy's famous florists. */
class FamousTeacherPage extends Page<object, State, ReturnType<typeof fromStore>> {
  /**
   * Must match the first entry of the filter bar's sorts, which is shown as chosen without having
   * called back.
   */
  state: State = {keyword: '', sort: FamousTeacherSort.PLAY};
  private list = createRef<PagedList<FamousTeacher>>();

  componentDidMount() {
    // Skipped without a login, and when the store already holds the record.
    if (AppIsLogin && !keyValueNotNull(this.props.own)) readOwn();
  }
  private reload = () => void this.list.current?.readAgain();
  /**
   * The refresh waits for the new state, so the list already has the new keyword in its
   * parameters. It also runs when the same word is searched again.
   */
  private search = (keyword: string) => this.setState({keyword}, () => this.list.current?.refresh());

  /**
   * Changes one row in place and keeps the scroll position free of a new read. A row that already
   * has the wanted state is returned as it is, so a second report does not count twice. With 10
   * fans a follow gives 11, and giving it up gives 10 again; the count does not fall below 0.
   */
  private followed = (id: FamousTeacher['member_id'], on: boolean) =>
    this.list.current?.update(row =>
      row.member_id === id && isOn(row.is_follow) !== on
        ? {...row, is_follow: Number(on), fans_count: Math.max(0, Number(row.fans_count) + (on ? 1 : -1))}
        : row,
    );
  private drawRow = (florist: FamousTeacher) => (
    <HyFamousTeacherCard data={florist} callback={this.reload} onFollow={on => this.followed(florist.member_id, on)} />
  );

  /** A florist's own place in the hall, or the way to one. */
  private openOwn = async () => {
    // Opens the page only when the gate has answered yes. The gate gets this page's `confirm` for
    // its questions and `readOwn` to renew the viewer's record.
    if (await floristGate({confirm: this.confirm, callback: readOwn}))
      PushToPage('ZurIvTeacherPage', {memberId: memberId(), callback: this.reload});
  };

  render() {
    // Only the label depends on this. Both labels call `openOwn`, where the gate decides, so a
    // record that has not arrived yet merely shows "我要入驻" for a while.
    const isFlorist = isOn(this.props.own.is_teacher);
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <Image source={{uri: `${hy_static_oss_url}hy_org_teachers_bg.png`}} style={styles.ground} />
        <View style={{height: s.StatusBarHeight}} />
        <NameSearchBar placeholder="请输入花艺师名称" callbackKeyword={this.search} />
        <View style={[s.flexRow, s.aCenter, s.between, styles.top]}>
          <View style={{gap: 2}}>
            <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_w]}>
              名师堂
            </Text>
            <Text style={[s.fs_12, s.c_w]}>跟着名师学花艺</Text>
          </View>
          {!isHyOrg && (
            <Button small look="line" text={isFlorist ? '我的主页' : '我要入驻'} onPress={() => void this.openOwn()} />
          )}
        </View>
        <HyFamousTeacherFilterBar callback={(sort, category_id) => this.setState({sort, category_id})} />
        <SwipeRefreshList
          ref={this.list}
          url="hy_teacher_teacher_list"
          params={this.state}
          keyOf={({member_id}) => member_id}
          renderRow={this.drawRow}
          empty={<EmptyDataView hideBtn promptText="没有找到花艺师" style={{height: 320}} />}
          style={[s.bgc_bg, {marginTop: -1}]}
          contentStyle={{paddingBottom: 24}}
        />
      </View>
    );
  }
}
export default connect(fromStore)(FamousTeacherPage);

/**
 * The ground lies behind the content and takes no room: at a width of 375 it is 267 high, and the
 * list with its own background covers what reaches below the filter bar.
 */
const styles = StyleSheet.create({
  ground: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: (s.SCREEN_WIDTH * 534) / 750},
  top: {paddingHorizontal: 16, paddingTop: 4, paddingBottom: 14},
});
