/*
 * Shows one of two lists of people, chosen by the `type` param: those the member follows, or those
 * who follow the member. Rows are read from `hy_follow_getList`, and a tap on one leads to an
 * organisation, a florist or a plain member. A follow button reports through `onChange`, which
 * patches the loaded row in place and raises a flag. When the page ends, that flag decides whether
 * the opener's `callback` runs.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import type {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {hy_image_default_avatar_url} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {openOrganisation} from '../lesson/LessonTeacherCard';
import {SwipeRefreshList} from '../SwipeRefreshList';
import type {TeacherRoutes} from '../teacherRoutes';
import type {AcademyPerson} from './api';
import {FollowButton} from './FollowButton';
import {followType} from './followType';

/**
 * The organisation wins over the florist flag: with `org_id` '12' and `is_teacher` 1 the
 * organisation opens. A missing id becomes NaN, and neither NaN nor 0 is above 0, so such rows go
 * on to a member page.
 */
const open = ({member_id, org_id, is_teacher}: AcademyPerson) => {
  if (Number(org_id) > 0) openOrganisation(org_id);
  else PushToPage(isOn(is_teacher) ? 'ZurIvTeacherPage' : 'ZurIvUserInfoPage', {memberId: member_id});
};

/** Whom the member follows in the academy, or who follows it. */
export default class ZurIvMyFollowPage extends Page<TeacherRoutes['ZurIvMyFollowPage']> {
  private list = createRef<PagedList<AcademyPerson>>();
  /**
   * The param may come as text, so '1' and 1 both choose the followers. Everything else, a missing
   * param included, falls back to the followed ones.
   */
  private type = Number(this.params.type) === followType.PINK ? followType.PINK : followType.FOLLOW;
  private hasChanged = false;

  componentDidMount() {
    // The flag is read when the page ends, not when this is registered, so several taps in the
    // list still lead to one call.
    this.atEnd(() => this.hasChanged && this.call('callback'));
  }

  private drawRow = (person: AcademyPerson) => {
    // The line under the name tests `fans_count` against undefined, so a count of 0 is still
    // shown, while an absent count or an empty text drops out together with its separator.
    const {member_id, member_name = '', member_avatar, desc_txt, fans_count, is_follow} = person;
    return (
      <Touch card onPress={() => open(person)} style={[s.bgc_w, s.flexRow, s.aCenter, styles.row]}>
        <PlaceholderImage url={member_avatar || hy_image_default_avatar_url} style={styles.avatar} />
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
            {member_name}
          </Text>
          <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
            {[fans_count !== undefined && `${fans_count} 粉丝`, desc_txt].filter(Boolean).join(' · ')}
          </Text>
        </View>
        <FollowButton
          asksFirst={`确认不再关注「${member_name}」？`}
          memberId={member_id}
          isFollowed={is_follow ?? 0}
          onChange={on => {
            this.hasChanged = true;
            // Someone no longer followed stays in the list with `is_follow` 0, so the same button
            // can follow them again.
            this.list.current?.update(row => (row.member_id === member_id ? {...row, is_follow: Number(on)} : row));
          }}
        />
      </Touch>
    );
  };

  render() {
    const isFans = this.type === followType.PINK;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={isFans ? '我的粉丝' : '我的关注'} />
        <SwipeRefreshList
          ref={this.list}
          url="hy_follow_getList"
          params={{type: this.type}}
          keyOf={({member_id}) => member_id}
          renderRow={this.drawRow}
          empty={<EmptyDataView hideBtn promptText={isFans ? '还没有人关注您' : '您还没有关注任何人'} />}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {gap: 12, padding: 12, borderBottomWidth: 0.5, borderBottomColor: s.colorLine},
  avatar: {width: 46, height: 46, borderRadius: 23},
});
