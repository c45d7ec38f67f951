/*
 * Shows the posts filed under one topic: a header with the topic's name, faces and two counts,
 * above a paged list whose order follows the chosen tab. The header and the list load by separate
 * requests, which both carry the topic id from the route. Rows reach PostActions through a getter,
 * PostActions hands each change to patch, and patch applies it to the list. The order in the state
 * drives the selected tab, the list's query and whether the list gets a stored name.
 */
import {Hash} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {showPictures} from '../../Component/ImagePagerModal';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {PagedList} from '../../Component/PagedList';
import {RetryLink} from '../../Component/RetryLink';
import {Tabs} from '../../Component/Tabs';
import {emit, follow_succeed} from '../../host/events';
import {toast} from '../../host/toast';
import * as s from '../../style';
import {figureIn, getNumberToTenThousand, recordsIn} from '../../util';
import type {TopicHeadInfo} from './api';
import {followPosts} from './posts/followPosts';
import {PostActions} from './posts/PostActions';
import {PostRow} from './posts/PostRow';
import {type CirclePost, feedEnds, type PostChange} from './posts/post';
import type {FeedRoutes} from './routes';

interface State {
  /** `null`: it could not be read. */
  info?: TopicHeadInfo | null;
  /** 1 the hottest first, 2 the newest. */
  order: number;
}

/** The posts about one topic. */
export default class NewTopiclist extends Page<FeedRoutes['NewTopiclist'], State> {
  /**
   * With info left out, the header is still waiting for its first answer; the retry link appears
   * only once info is null.
   */
  state: State = {order: 1};
  private list = createRef<PagedList<CirclePost, number>>();
  private actions = createRef<PostActions>();
  /**
   * Read once, when the page is created. A missing or empty id becomes 0, which both requests then
   * send.
   */
  private topic = this.params.thclass_id || 0;

  componentDidMount() {
    followPosts(this, this.list);
    void this.getInfo();
  }
  /**
   * An answer without data is stored as {}, because null would bring up the retry link. On failure
   * the default in the destructuring turns only undefined into null, so figures that were read
   * earlier stay on the screen.
   */
  private getInfo = async () => {
    const {ok, data, msg} = await this.latest('info', ask('circle_new/class_head_info', {class_id: this.topic}));
    if (ok) return this.setState({info: data ?? {}});
    this.setState(({info = null}) => ({info}));
    toast(msg || '失败');
  };

  /**
   * The middle argument, the page size, is not sent. The third is the list's query, which render
   * sets to the order.
   */
  private load = (curpage: number, _: number, order_by: number) =>
    ask('circle_new_get_list_new', {curpage, is_my: 0, thclass_id: this.topic, order_by});
  private patch = (change: PostChange) => this.list.current?.update(change);
  /**
   * A getter, because the ref is filled only after mounting; a row that was handed the ref's value
   * while rendering could hold null.
   */
  private getActions = () => this.actions.current;
  /**
   * Only a follow is announced to other screens, as 1 for followed and 0 for unfollowed.
   */
  private done = (kind: string, {member_id}: CirclePost, on: boolean) =>
    kind === 'follow' && emit(follow_succeed, {member_id, type: Number(on)});
  private openPictures = (urls: {url: string}[], index: number) => showPictures(urls, index);
  private drawPost = (post: CirclePost) => (
    <PostRow hidesTopic post={post} actions={this.getActions} onPictures={this.openPictures} />
  );

  /**
   * One face takes a width of 24, three take 24 + 2 × 17 = 58. From the third on every face sits
   * at left 34, so further faces cover each other and the row grows no wider.
   */
  private header() {
    const {info} = this.state;
    const faces = recordsIn(info?.member_list);
    return (
      <View style={styles.header}>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <Hash size={20} color={s.colorTheme} />
          <Text style={[s.fs_18, s.fw_b, s.c_3]}>{this.params.thclass_name}</Text>
        </View>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          {faces.length > 0 && (
            <View style={{width: 24 + Math.min(2, faces.length - 1) * 17, height: 24}}>
              {faces.map(({avatar}, at) => (
                <Image key={at} source={{uri: avatar}} style={[styles.face, {left: [0, 18][at] ?? 34}]} />
              ))}
            </View>
          )}
          <Text style={[s.fs_12, s.c_9]}>
            {figureIn(info, ({member_count = 0}) => member_count)}人参与 ·{' '}
            {figureIn(info, ({show_count}) => getNumberToTenThousand(show_count))}次浏览
          </Text>
          {info === null && <RetryLink retry={this.getInfo} />}
        </View>
      </View>
    );
  }

  render() {
    // Tabs count from 0 and orders from 1, so tab 1 asks for order 2. The stored name includes the
    // topic, which keeps topics apart, and is given for order 1 alone.
    const {order} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="话题" lineColor="transparent" />
        {this.header()}
        <Tabs
          tabs={['最热', '最新']}
          index={order - 1}
          onChange={index => this.setState({order: index + 1})}
          style={[s.bgc_w, {marginBottom: 8}]}
        />
        <PagedList
          tall
          ref={this.list}
          load={this.load}
          query={order}
          firstPage={0}
          endsWith={feedEnds}
          stored={order === 1 ? `circle_new_get_list_new${this.topic}` : undefined}
          keyOf={({theme_id}) => theme_id}
          renderRow={this.drawPost}
          noMoreTitle="我是有底线的~"
        />
        <PostActions ref={this.actions} patch={this.patch} onDone={this.done} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  header: {...s.bgc_w, ...s.border_b, gap: 10, padding: 15},
  face: {position: 'absolute', width: 24, height: 24, borderRadius: 12, borderWidth: 1, borderColor: s.colorW},
});
