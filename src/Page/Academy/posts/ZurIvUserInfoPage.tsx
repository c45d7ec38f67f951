/*
 * Shows a member's card above the posts of that member. The page's record holds only the person;
 * PostList loads the posts on its own by the same id. A follow changes the record at once, and the
 * page that opened this one is told through its callback.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {zq_image_default_avatar_url} from '../../../host/images';
import * as s from '../../../style';
import type {AcademyRoutes} from '../routes';
import type {AcademyPerson} from '../teacher/api';
import {FollowButton} from '../teacher/FollowButton';
import {PostList} from './PostList';

/** A member who learns in the academy: name, follow and posts. */
export default class ZurIvUserInfoPage extends RecordPage<AcademyRoutes['ZurIvUserInfoPage'], AcademyPerson> {
  protected title = '个人主页';
  /**
   * The list of posts scrolls by itself and takes the card along as its header, so the page must
   * not scroll around it.
   */
  protected scrolls = false;
  protected contentStyle = {padding: 0};
  private memberId = String(this.params.memberId ?? '');

  protected load = () => ask('hy_user_getUserInfo', {member_id: this.memberId});

  /**
   * A follow moves the number of fans by one along with the mark, without loading again: 12
   * becomes 13, and 0 stays 0 when a follow is taken back. A count that never came stays missing,
   * so that no made-up number appears. The callback waits for onDone, separate from this change.
   */
  protected draw(person: AcademyPerson) {
    const {member_avatar, member_name, desc_txt, fans_count, is_follow} = person;
    return (
      <PostList
        memberId={this.memberId}
        header={
          <View style={styles.card}>
            <PlaceholderImage url={member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
            <View style={[s.flex1, s.gap_4]}>
              <Text numberOfLines={1} style={[s.fs_17, s.fw_m, s.c_3]}>
                {member_name}
              </Text>
              <Text numberOfLines={2} style={[s.fs_12, s.c_9]}>
                {[fans_count !== undefined && `${fans_count}粉丝`, desc_txt].filter(Boolean).join(' · ')}
              </Text>
            </View>
            <FollowButton
              memberId={this.memberId}
              isFollowed={is_follow ?? 0}
              onChange={on =>
                this.record.expect({
                  ...person,
                  is_follow: Number(on),
                  ...(fans_count !== undefined && {fans_count: Math.max(0, Number(fans_count) + (on ? 1 : -1))}),
                })
              }
              onDone={() => this.call('callback')}
            />
          </View>
        }
      />
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.flexRow, ...s.aCenter, gap: 12, padding: 16},
  avatar: {width: 60, height: 60, borderRadius: 30},
});
