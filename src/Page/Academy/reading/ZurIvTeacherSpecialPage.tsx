/*
 * Shows one article with its author, its blocks and the comment thread below, and lets the member
 * collect it. The article loaded here becomes the record that draw and foot receive. Collecting
 * asks the server first and changes the record only after success, so the mark in the foot follows
 * the answer. Posting and deleting comments goes through handlers that the base class supplies.
 */
import {Star} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_avatar_url} from '../../../host/images';
import {toast} from '../../../host/toast';
import {needLogin, PushToPage} from '../../../navigation';
import {shows} from '../../../services/proof';
import {toggleMark} from '../../../services/toggleMark';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {CommentAbout} from '../comments/api';
import {CommentBar} from '../comments/CommentBar';
import {CommentThread} from '../comments/CommentThread';
import {DiscussedPage} from '../comments/DiscussedPage';
import type {AcademyRoutes} from '../routes';
import type {AcademyArticle} from './api';
import {HtmlBlocks} from './HtmlBlocks';

/** An article about the florist's craft, and what members say about it. */
export default class ZurIvTeacherSpecialPage extends DiscussedPage<
  AcademyRoutes['ZurIvTeacherSpecialPage'],
  AcademyArticle
> {
  protected title = '文章详情';
  /**
   * Taken once when the page is made, and as a string, because it also forms the key of the
   * collect mark below. A missing id becomes ''.
   */
  private id = String(this.params.id ?? '');

  protected load = async () => {
    const answer = await ask('hy_article_getInfo', {id: this.id});
    // The article lies one level deeper in the answer. When it is absent, an empty record keeps
    // draw and foot from destructuring undefined; a failed answer goes through as it is.
    return answer.ok ? {...answer, data: answer.data.data ?? {}} : answer;
  };
  private openAuthor = () => {
    const {teacher_id = '', member_id: memberId = ''} = this.record.value ?? {};
    // A teacher_id of '12' leads to the teacher's page; '0', '' or no record leads to the member's
    // page, with memberId alone.
    if (Number(teacher_id) > 0) PushToPage('ZurIvTeacherPage', {teacher_id, memberId});
    else PushToPage('ZurIvUserInfoPage', {memberId});
  };

  private collect = async () => {
    if (!needLogin()) return;
    // Fixed before the request, so that the request, the proof, the toast and the record all speak
    // of the same state even if the record changes meanwhile.
    const on = !isOn(this.record.value?.is_collect);
    const answer = await toggleMark(
      `is_collect_article_${this.id}`,
      () => ask('hy_collect_addOrCancelCollect', {collect_type: 2, article_id: this.id, collect_status: on ? 1 : 2}),
      shows('hy_article_getInfo', {id: this.id}, ({data}) => isOn(data?.is_collect) === on),
    );
    // Without an answer, or after the page has gone, there is nothing to tell or change here.
    if (!answer || this.gone) return;
    if (!answer.ok) return toast(answer.msg || '操作失败，请稍后再试');
    toast(on ? '收藏成功' : '已取消收藏');
    // The record takes 1 or 0, whereas the request above says 1 or 2.
    this.change({is_collect: Number(on)});
    // Comes last, so a failed attempt never reaches the callback.
    this.call('callback');
  };

  protected draw(article: AcademyArticle) {
    const {title, teacher_img, teacher_name, add_time, article_view, comment_count, content} = article;
    return (
      <CommentThread
        ref={this.thread}
        about={CommentAbout.ARTICLE}
        id={this.id}
        onPosted={this.onPosted}
        onDeleted={this.onDeleted}
        header={
          <View style={s.bgc_w}>
            <Text selectable style={styles.title}>
              {title}
            </Text>
            <View style={styles.author}>
              <Touch role="link" label={`作者${teacher_name ?? ''}`} onPress={this.openAuthor}>
                <PlaceholderImage url={teacher_img || zq_image_default_avatar_url} style={styles.avatar} />
              </Touch>
              <View style={[s.flex1, s.gap_4]}>
                <Text numberOfLines={1} style={[s.fs_14, s.c_3]}>
                  {teacher_name}
                </Text>
                <Text style={[s.fs_12, s.c_9]}>{add_time}</Text>
              </View>
              <Text style={[s.fs_12, s.c_9]}>{Number(article_view) || 0}人已阅</Text>
            </View>
            <View style={styles.bar} />
            <HtmlBlocks html={content} />
            <View style={styles.bar} />
            <Text accessibilityRole="header" style={styles.heading}>
              评论({Number(comment_count) || 0})
            </Text>
          </View>
        }
      />
    );
  }

  protected foot({comment_count, is_collect}: AcademyArticle) {
    return (
      <CommentBar
        comments={comment_count}
        comment={this.comment}
        mark={{Icon: Star, name: '收藏', on: is_collect, press: () => void this.collect()}}
      />
    );
  }
}

const styles = StyleSheet.create({
  title: {fontSize: 20, ...s.fw_b, ...s.c_3, lineHeight: 29, paddingHorizontal: 12, paddingTop: 14},
  author: {...s.flexRow, ...s.aCenter, gap: 10, padding: 12},
  avatar: {width: 40, height: 40, borderRadius: 20},
  bar: {height: 8, backgroundColor: s.colorBg},
  heading: {...s.fs_15, ...s.fw_m, ...s.c_3, padding: 12, paddingBottom: 4},
});
