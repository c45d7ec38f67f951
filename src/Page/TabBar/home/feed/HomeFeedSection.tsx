/*
 * Shows a strip of recent posts under a bar of topics, and renders nothing while there are no
 * posts. Two sources fill the same state: the copy kept on the phone, read on mounting, and the
 * server's answer, fetched by _getData. A flag stops the slower stored copy from covering fresh
 * posts, and each successful fetch is written back for the next visit. A deletion announced by
 * event takes the post out of the list at once.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {AvatarName} from '../../../../Component/AvatarName';
import {Living} from '../../../../Component/Living';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {EventName_DynamicDetailDelete} from '../../../../host/events';
import {zq_image_default_url} from '../../../../host/images';
import {LocalStorage, recall} from '../../../../host/LocalStorage';
import type {UserType} from '../../../../model/userType';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {dateTimeFormatter, recordsIn} from '../../../../util';
import {CardStrip} from '../CardStrip';
import {HomeSection} from '../HomeSection';
import {LegacyTitle} from '../LegacyTitle';
import {OutsideReview} from '../OutsideReview';
import {HomeTopicBar, type TopicRecord} from './HomeTopicBar';

interface PostRecord {
  theme_id?: string | number;
  member_name?: string;
  member_avatar?: string;
  theme_content?: string;
  theme_images?: {thumb_img?: string}[];
  /** Unix seconds. */
  add_time?: string;
}
/** What the phone keeps until the next visit. */
interface Feed {
  list?: PostRecord[];
  topics?: TopicRecord[];
}
/**
 * One key for the homes with and without a user type, so they share the stored feed.
 */
const KEY = 'HomeFeedSection';
const SHOWN = 8;
const THUMBS = 3;

const PostCard = ({post}: {post: PostRecord}) => {
  const {theme_id, member_name = '', member_avatar, theme_content = '', add_time} = post;
  // The first picture fills the card and up to three of the others lie over its lower edge; a post
  // with five pictures shows four. Without pictures, first is undefined and the default image
  // steps in.
  const [first, ...others] = recordsIn(post.theme_images).map(({thumb_img}) => thumb_img);
  return (
    <Touch onPress={() => PushToPage('NewDetail', {theme_id})} style={styles.card}>
      <View style={styles.picture}>
        <PlaceholderImage url={first || zq_image_default_url} style={s.flex1} />
        {others.length > 0 && (
          <View style={[s.flexRow, s.gap_4, styles.thumbs]}>
            {others.slice(0, THUMBS).map((url, index) => (
              <PlaceholderImage key={index} url={url} style={styles.thumb} />
            ))}
          </View>
        )}
      </View>
      <View style={styles.text}>
        <Text numberOfLines={1} style={[s.fs_13, s.fw_m, s.c_3]}>
          {theme_content || member_name}
        </Text>
        <AvatarName url={member_avatar} name={member_name} style={[s.fs_11, s.c_9]} />
        <Text numberOfLines={1} style={[s.fs_11, s.c_9]}>
          {dateTimeFormatter(add_time)}
        </Text>
      </View>
    </Touch>
  );
};

/** The florists' feed on the homes; the legacy one gives no user type and has its title above the card. */
export class HomeFeedSection extends Living<{userType?: UserType}, Feed> {
  state: Feed = {};
  /**
   * Set by the first successful fetch and not reset, since from then on the stored copy is the
   * older one.
   */
  private isFresh = false;

  componentDidMount() {
    void this.loadStored();
    // Ids come as numbers or strings, so both sides are compared as text: 12 matches '12'. A list
    // not loaded yet stays undefined.
    this.listen(EventName_DynamicDetailDelete, ({theme_id}) =>
      this.setState(({list}) => ({list: list?.filter(post => String(post.theme_id) !== String(theme_id))})),
    );
  }

  /**
   * Reading the storage is asynchronous and can end after the server's answer, so the flag is
   * checked after the wait and not before it.
   */
  private loadStored = async () => {
    const kept = await this.latest('stored', recall<Feed>(KEY));
    if (kept && !this.isFresh) this.setState(kept);
  };
  /**
   * Asks for posts and topics together and waits for both, so the section changes once. Without
   * posts it stops and leaves the state and the stored copy as they were.
   */
  _getData = async () => {
    const [posts, topics] = await this.latest(
      'feed',
      Promise.all([ask('circle_new_get_list_new', {curpage: 0, is_my: 0}), ask('circle_new_get_hs_thclass')]),
    );
    if (!posts.ok) return;
    this.isFresh = true;
    const list = recordsIn(posts.data).slice(0, SHOWN);
    // Failed topics don't hold back the posts: the former topics stay. Keeping runs as the
    // callback of setState, because this.state holds the new feed only then.
    this.setState(state => ({list, topics: topics.ok ? recordsIn(topics.data) : state.topics}), this.keep);
  };
  private keep = () => void LocalStorage.keep(KEY, this.state);

  render() {
    const {list = [], topics = []} = this.state;
    const isLegacy = !this.props.userType;
    // Topics alone don't show the section, as the bar is part of it.
    if (!list.length) return null;
    const openAll = () => PushToPage('NewDynamicPage');
    return (
      <OutsideReview>
        {isLegacy && <LegacyTitle title="花商圈" onPress={openAll} />}
        <HomeSection title={isLegacy ? '' : '花商圈'} onMore={openAll}>
          <View style={[styles.topics, isLegacy && styles.first]}>
            <HomeTopicBar data={topics} />
          </View>
          <CardStrip onMore={openAll} moreText="更多动态">
            {list.map((post, index) => (
              <PostCard key={index} post={post} />
            ))}
          </CardStrip>
        </HomeSection>
      </OutsideReview>
    );
  }
}

const CARD = s.px2dp(110);
const styles = StyleSheet.create({
  topics: {marginHorizontal: -12, marginBottom: 10},
  first: {marginTop: -12},
  card: {...s.bgc_w, width: CARD, borderRadius: 8, borderWidth: 0.5, borderColor: s.colorLine, overflow: 'hidden'},
  picture: {height: s.px2dp(120)},
  thumbs: {position: 'absolute', left: 0, bottom: 0, padding: 3, borderTopRightRadius: 6, backgroundColor: s.colorW},
  thumb: {width: s.px2dp(28), height: s.px2dp(28), borderWidth: 0.5, borderColor: '#EF2228', borderRadius: 3},
  text: {padding: 7, gap: 3},
});
