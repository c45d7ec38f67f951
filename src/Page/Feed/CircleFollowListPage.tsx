/*
 * Shows either the members somebody follows or that member's fans, depending on `type`, page by
 * page. `load` brings both kinds of answers into one form, in which `is_follow` tells whether the
 * row's member is followed. A tap on the button goes through `toggle` to `PostActions`, which
 * hands its changes to `patch`, and that updates the loaded rows without asking again. Buttons
 * appear only in the member's own list.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask, known} from '../../api/ask';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {PagedList} from '../../Component/PagedList';
import {PlaceholderImage} from '../../Component/PlaceholderImage';
import {Touch} from '../../Component/Touch';
import {AppIsLogin, AppLoginInfo} from '../../globals';
import {zq_image_default_avatar_url} from '../../host/images';
import {NativeApi} from '../../host/NativeApi';
import {PushToPage} from '../../navigation';
import {store} from '../../store';
import {getUserCenterData} from '../../store/zqData';
import * as s from '../../style';
import {isOn, recordsIn} from '../../util';
import type {FollowListRow} from './api';
import {FollowButton} from './posts/FollowButton';
import {PostActions} from './posts/PostActions';
import {isSame, type PostChange} from './posts/post';
import type {FeedRoutes} from './routes';

const FANS = 2;

/** Whom a member follows, or who follows the member. */
export default class CircleFollowListPage extends Page<FeedRoutes['CircleFollowListPage']> {
  private list = createRef<PagedList<FollowListRow>>();
  private actions = createRef<PostActions>();
  /**
   * Converted first, so that a type given as "2" counts like the number 2.
   */
  private isFans = Number(this.params.type) === FANS;

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    // The list waits for this first reload, so that `load` runs after the login is known and does
    // not take a member for a visitor.
    NativeApi.getLoginfo(() => this.after(0.2, () => void this.list.current?.reload()));
  }

  private load = async (curpage: number, pagesize: number) => {
    // Visitors see that there is nothing for them.
    if (!AppIsLogin) return known([]);
    const {type = 1, member_id} = this.params;
    // Pages count from 0 here, as set by `firstPage`. The member's id is sent only if the page was
    // given one.
    const answer = await ask('circle_new/my_follow', {
      type,
      curpage,
      pagesize,
      ...(member_id && {member_id}),
    });
    // The failed answer is passed on as it is, with a text of its own only where the server sent
    // none.
    if (!answer.ok) return {...answer, msg: answer.msg || '获取失败'};
    // Among fans, following back is what makes a row mutual, so `is_mutual` decides: 1 gives 1, 0
    // gives 0. In the other list each row is there because it is followed.
    const rows = recordsIn(answer.data).map(row => ({
      ...row,
      is_follow: this.isFans ? Number(isOn(row.is_mutual)) : 1,
    }));
    return {...answer, data: rows};
  };

  /** A row follows like the author of a post. */
  private toggle = ({follow_member_id: member_id, member_name, is_follow}: FollowListRow) =>
    void this.actions.current?.follow({member_id, member_name, is_follow});
  /**
   * `change` is written for posts, so the row is first shown to it as one, with the id under the
   * name that posts use.
   */
  private patch = (change: PostChange) =>
    this.list.current?.update(row => {
      const before = {member_id: row.follow_member_id, is_follow: row.is_follow};
      const is_follow = change(before)?.is_follow;
      // The same object is returned for rows that the change does not touch.
      if (is_follow === row.is_follow) return row;
      // Keeps both fields in step, as the button among fans reads `is_mutual`. Following a fan
      // back turns 0 into 1, since the fan follows already; unfollowing sets 0 in either list.
      return {...row, is_follow, is_mutual: isOn(is_follow) ? Number(this.isFans || isOn(row.is_mutual)) : 0};
    });

  private drawRow = (row: FollowListRow, {isOwn}: {isOwn: boolean}) => {
    const {follow_member_id = '', member_name, store_name, member_avatar, follow_time = '', is_mutual} = row;
    const on = isOn(row.is_follow);
    return (
      <View style={styles.row}>
        <Touch
          onPress={() => PushToPage('NewDynamicUserPage', {member_id: follow_member_id})}
          style={[s.flex1, s.flexRow, s.aCenter, s.gap_12]}
        >
          <PlaceholderImage url={member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
          <View style={[s.flex1, s.gap_4]}>
            <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
              {store_name || member_name}
            </Text>
            <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
              {this.isFans ? `${follow_time}关注了你` : `会员名：${member_name ?? ''}`}
            </Text>
          </View>
        </Touch>
        {isOwn && (
          <FollowButton
            on={this.isFans ? isOn(is_mutual) : on}
            text={this.isFans ? (isOn(is_mutual) ? '相互关注' : '关注') : on ? '取消关注' : '关注'}
            onPress={() => this.toggle(row)}
          />
        )}
      </View>
    );
  };
  /**
   * Depends on who is logged in and not on the row, so it is handed to the list apart from the
   * rows.
   */
  private rowState = () => ({isOwn: isSame(AppLoginInfo?.member_id, this.params.member_id)});

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={this.params.title} />
        <PagedList
          ref={this.list}
          waits
          load={this.load}
          firstPage={0}
          keyOf={({follow_member_id}) => follow_member_id}
          renderRow={this.drawRow}
          rowState={this.rowState}
          noMoreTitle="我是有底线的~"
        />
        <PostActions
          ref={this.actions}
          isTalkative
          patch={this.patch}
          onDone={() => void store.dispatch(getUserCenterData())}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.bgc_w, ...s.border_b, gap: 12, paddingHorizontal: 15, height: 72},
  avatar: {width: 46, height: 46, borderRadius: 23},
});
