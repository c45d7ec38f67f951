/*
 * Shows one post with its pictures, its author and the comments on it, and lets a member like it,
 * follow the author or report it. The post is loaded into the record, from which head, draw and
 * foot take what they show; likes and follows change that record in place instead of loading it
 * again. A list that opened the page is told of a changed like through followChange, and the
 * author's page gets a callback that reloads this one.
 */
import {Ellipsis, Heart} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {AvatarName} from '../../../Component/AvatarName';
import {NavBar} from '../../../Component/NavBar';
import {PictureCarousel} from '../../../Component/PictureCarousel';
import {Touch} from '../../../Component/Touch';
import {memberId} from '../../../globals';
import {needLogin, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn, textsIn} from '../../../util';
import {CommentAbout} from '../comments/api';
import {CommentBar} from '../comments/CommentBar';
import {CommentThread} from '../comments/CommentThread';
import {DiscussedPage} from '../comments/DiscussedPage';
import type {AcademyRoutes} from '../routes';
import {FollowButton} from '../teacher/FollowButton';
import type {Post} from './api';
import {praisePost} from './praisePost';

/**
 * Turns line breaks into spaces, with a Windows break counted as one: "a\r\nb" becomes "a b", not
 * "a  b".
 */
const flowing = (text?: string) => (text ?? '').replace(/\r?\n|\r/g, ' ');

/** A post with its pictures and what members say about it. */
export default class ZurIvFindDetailPage extends DiscussedPage<AcademyRoutes['ZurIvFindDetailPage'], Post> {
  private id = String(this.params.id || '0');

  /**
   * Takes the post out of its wrapper, so that the record is the post itself. A missing post
   * becomes an empty one, and a failed answer is passed on as it is.
   */
  protected load = async () => {
    const answer = await ask('hy_moving_getInfo', {moving_id: this.id});
    return answer.ok ? {...answer, data: answer.data.moving ?? {}} : answer;
  };

  /**
   * Asks for the opposite of the current mark and changes the record only once that has succeeded.
   * The count is read after the wait and never falls below 0.
   */
  private praise = async () => {
    const on = !isOn(this.record.value?.a_collect_count);
    if (!(await praisePost(this.id, on)) || this.gone) return;
    const count = Number(this.record.value?.collect_count) || 0;
    this.change({a_collect_count: on ? '1' : '0', collect_count: Math.max(0, count + (on ? 1 : -1))});
    // The list's row answers this by turning its own like over, not by taking a value. It must
    // therefore be called exactly once for each change that went through.
    this.call('followChange');
  };
  /**
   * Someone who teaches and has a member id above 0 gets the teacher's page, everyone else the
   * member's page. Both receive reload, so that a follow made there shows up here too.
   */
  private openAuthor = () => {
    const {member_id = '', is_teacher} = this.record.value?.member ?? {};
    const page = isOn(is_teacher) && Number(member_id) > 0 ? 'ZurIvTeacherPage' : 'ZurIvUserInfoPage';
    PushToPage(page, {memberId: member_id, callback: this.reload});
  };
  private more = async () => {
    // Login is asked for only after the report was chosen, so closing the menu leads nowhere.
    if ((await this.oneOf('', ['举报'])) && needLogin()) PushToPage('ZurIvReportFindPage', {id: this.id});
  };
  /**
   * Until the author is known there is only a plain title.
   */
  protected head(post: Post | null) {
    const {member_id, member_avatar, member_name, is_follow} = post?.member ?? {};
    if (!member_id) return <NavBar title="动态详情" />;
    return (
      <NavBar
        lineColor={s.colorClear}
        centerContent={() => (
          <View style={styles.head}>
            <Touch role="link" onPress={this.openAuthor} style={[s.flex1, s.minH, s.jCenter]}>
              <AvatarName url={member_avatar} name={member_name} size={32} style={[s.fs_15, s.c_3, s.fw_m]} />
            </Touch>
            {String(member_id) !== memberId() && (
              <>
                <FollowButton
                  memberId={member_id}
                  isFollowed={is_follow ?? 0}
                  invites="+ 关注"
                  onChange={on => this.change({member: {...post?.member, is_follow: Number(on)}})}
                />
                <Touch label="更多" onPress={() => void this.more()} style={styles.more}>
                  <Ellipsis size={22} color={s.color3} />
                </Touch>
              </>
            )}
          </View>
        )}
      />
    );
  }

  /**
   * The gallery keeps its square even without pictures, while title, content and views are left
   * out when they are empty or 0.
   */
  protected draw({img_list, title, content, add_time, view_num}: Post) {
    const pictures = textsIn(img_list);
    return (
      <CommentThread
        ref={this.thread}
        about={CommentAbout.POST}
        id={this.id}
        onPosted={this.onPosted}
        onDeleted={this.onDeleted}
        header={
          <View style={[s.bgc_w, s.border_b]}>
            <View style={styles.gallery}>
              {!!pictures.length && <PictureCarousel pictures={pictures} marginTop={12} />}
            </View>
            <View style={styles.text}>
              {!!title && (
                <Text selectable style={[s.fs_17, s.fw_b, s.c_3, {lineHeight: 25}]}>
                  {flowing(title)}
                </Text>
              )}
              {!!content && (
                <Text selectable style={[s.fs_15, s.c_3, {lineHeight: 24}]}>
                  {flowing(content)}
                </Text>
              )}
              <View style={[s.flexRow, s.between]}>
                <Text style={[s.fs_12, s.c_9]}>{add_time}</Text>
                {Number(view_num) > 0 && <Text style={[s.fs_12, s.c_9]}>{view_num}人已看</Text>}
              </View>
            </View>
          </View>
        }
      />
    );
  }

  /**
   * The heart shows a_collect_count and collect_count, the two fields that praise changes, so it
   * turns as soon as the record does.
   */
  protected foot({a_collect_count, collect_count, comment_count}: Post) {
    return (
      <CommentBar
        comments={comment_count}
        comment={this.comment}
        mark={{Icon: Heart, name: '点赞', on: a_collect_count, count: collect_count, press: () => void this.praise()}}
      />
    );
  }
}

const styles = StyleSheet.create({
  head: {...s.flex1, ...s.flexRow, ...s.aCenter, gap: 8, paddingRight: 4},
  more: {...s.center, width: 40, height: 44},
  gallery: {width: s.SCREEN_WIDTH, height: s.SCREEN_WIDTH, backgroundColor: s.colorBg},
  text: {padding: 12, gap: 8},
});
