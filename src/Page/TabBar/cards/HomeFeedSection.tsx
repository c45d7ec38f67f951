/*
 * Shows a strip of posts under a bar of topics, first from the copy of the last visit and then
 * from the server. After mounting, the host is asked for the review state, and its answer starts
 * the reading of the copy. `_getData` fetches posts and topics together, stores them and shows
 * them. Posts live in the state, but topics are kept beside it and handed to the bar through a ref
 * after each update. In review, or without posts, nothing is drawn.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {EventName_AppReviewVersionListener, EventName_DynamicDetailDelete} from '../../../host/events';
import {
  placeHolderAvatarImage,
  placeHolderImage,
  zq_image_default_avatar_url,
  zq_image_default_url,
} from '../../../host/images';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import type {UserType} from '../../../model/userType';
import {PushToPage} from '../../../navigation';
import {
  aCenter,
  bgc_w,
  c_3,
  c_9,
  colorLine,
  colorW,
  flex1,
  flexRow,
  fs_11,
  fs_13,
  fw_m,
  gap_4,
  isIOS,
  px2dp,
} from '../../../style';
import {dateTimeFormatter, isOn} from '../../../util';
import {HomeSection} from '../home/HomeSection';
import {listOf} from '../home/records';
import {CardStrip} from './CardStrip';
import {HomeTopicBar, type TopicRecord} from './HomeTopicBar';
import {LegacyTitle} from './LegacyTitle';

interface PostRecord {
  theme_id?: string | number;
  member_name?: string;
  member_avatar?: string;
  theme_content?: string;
  theme_images?: {thumb_img?: string}[];
  /** Unix seconds. */
  add_time?: string;
}
/** Posts and topics of the last visit. */
interface Kept {
  list?: PostRecord[];
  topics?: TopicRecord[];
}
/**
 * `loadStored` and `_getData` must use the same key, and what is saved must keep the shape of
 * `Kept`.
 */
const KEY = 'HomeFeedSection';
const SHOWN = 8;
/**
 * Counted without the large picture: of five images the first fills the card, the next three
 * become thumbs and the fifth is left out.
 */
const THUMBS = 3;

const PostCard = ({post}: {post: PostRecord}) => {
  const {theme_id, member_name = '', member_avatar, theme_content = '', add_time} = post;
  // Without images `first` is undefined and the default picture takes its place; with a single one
  // `others` is empty and the row of thumbs is not drawn.
  const [first, ...others] = listOf(post.theme_images).map(({thumb_img}) => thumb_img);
  return (
    <Touch
      label={`${member_name}：${theme_content}`}
      onPress={() => PushToPage('NewDetail', {theme_id})}
      style={styles.card}
    >
      <View style={styles.picture}>
        <Image
          source={{uri: first || zq_image_default_url}}
          defaultSource={placeHolderImage}
          resizeMode="cover"
          style={flex1}
        />
        {others.length > 0 && (
          <View style={[flexRow, gap_4, styles.thumbs]}>
            {others.slice(0, THUMBS).map((uri, index) => (
              <Image key={index} source={{uri}} defaultSource={placeHolderImage} style={styles.thumb} />
            ))}
          </View>
        )}
      </View>
      <View style={styles.text}>
        <Text numberOfLines={1} style={[fs_13, fw_m, c_3]}>
          {theme_content || member_name}
        </Text>
        <View style={[flexRow, aCenter, gap_4]}>
          <Image
            source={{uri: member_avatar || zq_image_default_avatar_url}}
            defaultSource={placeHolderAvatarImage}
            style={styles.avatar}
          />
          <Text numberOfLines={1} style={[flex1, fs_11, c_9]}>
            {member_name}
          </Text>
        </View>
        <Text numberOfLines={1} style={[fs_11, c_9]}>
          {dateTimeFormatter(add_time)}
        </Text>
      </View>
    </Touch>
  );
};

interface State {
  isReview: boolean;
  list: PostRecord[];
}

/** The florists' feed on the homes; the legacy one gives no user type and has its title above the card. */
export class HomeFeedSection extends Living<{userType?: UserType}, State> {
  state: State = {isReview: false, list: []};
  private topicView = createRef<HomeTopicBar>();
  /**
   * Not in the state, so a change here draws nothing by itself; it reaches the bar with the next
   * update.
   */
  private topics: TopicRecord[] = [];
  /**
   * Set by the first successful answer and never reset, so a late copy from the store cannot
   * replace newer posts.
   */
  private isFresh = false;

  componentDidMount() {
    // The copy is read after the host's answer, so that `isReview` is set before stored posts
    // could appear.
    NativeApi.getIOSSHState(isReview => {
      this.setState({isReview});
      void this.loadStored();
    });
    if (isIOS())
      this.listen(EventName_AppReviewVersionListener, ({is_view}: {is_view?: string}) =>
        this.setState({isReview: isOn(is_view)}),
      );
    // Ids may be numbers or strings, so both are compared as strings: 12 matches '12'.
    this.listen(EventName_DynamicDetailDelete, ({theme_id}: {theme_id?: string | number}) => {
      const list = this.state.list.filter(post => String(post.theme_id) !== String(theme_id));
      // Without an id, `String(undefined)` would match each post that has none, so such an event
      // is ignored. The state is also left alone when no post was removed.
      if (theme_id && list.length < this.state.list.length) this.setState({list});
    });
  }

  private loadStored = async () => {
    const kept = await this.latest('stored', recall<Kept>(KEY));
    // `isFresh` is read after the wait, because the server may have answered in the meantime.
    if (kept && !this.isFresh) this.show(kept);
  };
  private show({list, topics}: Kept) {
    // Must come before `setState`: the update that follows reads `this.topics`.
    this.topics = listOf(topics);
    this.setState({list: listOf(list)});
  }
  /**
   * Runs after changes of the review state too, not just after `show`. React attaches a child's
   * ref before this call, so the bar is already there in the very update that first draws posts;
   * while nothing is drawn the ref is null and the call is skipped.
   */
  componentDidUpdate() {
    // The topic bar is there only while posts are.
    this.topicView.current?._loadData(this.topics);
  }

  _getData = async () => {
    const [posts, topics] = await this.latest(
      'feed',
      Promise.all([
        ask<PostRecord[]>('circle_new_get_list_new', {curpage: 0, is_my: 0}),
        ask<TopicRecord[]>('circle_new_get_hs_thclass'),
      ]),
    );
    // Without posts the topics of the same load are dropped as well, and what is on screen stays.
    // A successful but empty answer goes on: it hides the section and replaces the stored copy.
    if (!posts.ok) return;
    this.isFresh = true;
    // If just the topics failed, the previous ones are shown and stored again with the new posts.
    const fresh = {list: listOf(posts.data).slice(0, SHOWN), topics: topics.ok ? listOf(topics.data) : this.topics};
    // Not awaited, and a failure is swallowed, since showing the posts does not depend on it;
    // without the catch it would be an unhandled rejection.
    void LocalStorage.save(KEY, fresh).catch(() => {});
    this.show(fresh);
  };

  render() {
    const {isReview, list} = this.state;
    // A missing user type marks the legacy home: the title moves out of the section, and the
    // `first` style pulls the topics up into the space it leaves.
    const isLegacy = !this.props.userType;
    if (isReview || !list.length) return null;
    const openAll = () => PushToPage('NewDynamicPage');
    return (
      <>
        {isLegacy && <LegacyTitle title="花商圈" onPress={openAll} />}
        <HomeSection title={isLegacy ? '' : '花商圈'} onMore={openAll}>
          <View style={[styles.topics, isLegacy && styles.first]}>
            <HomeTopicBar ref={this.topicView} />
          </View>
          <CardStrip onMore={openAll} moreText="更多动态">
            {list.map((post, index) => (
              <PostCard key={index} post={post} />
            ))}
          </CardStrip>
        </HomeSection>
      </>
    );
  }
}

const CARD = px2dp(110);
const styles = StyleSheet.create({
  topics: {marginHorizontal: -12, marginBottom: 10},
  first: {marginTop: -12},
  card: {...bgc_w, width: CARD, borderRadius: 8, borderWidth: 0.5, borderColor: colorLine, overflow: 'hidden'},
  picture: {height: px2dp(120)},
  thumbs: {position: 'absolute', left: 0, bottom: 0, padding: 3, borderTopRightRadius: 6, backgroundColor: colorW},
  thumb: {width: px2dp(28), height: px2dp(28), borderWidth: 0.5, borderColor: '#EF2228', borderRadius: 3},
  text: {padding: 7, gap: 3},
  avatar: {width: 14, height: 14, borderRadius: 7, backgroundColor: colorLine},
});
