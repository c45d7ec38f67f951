/*
 * Fetches the articles for one kind of newcomer on mounting and draws them as a titled card of
 * picture tiles. The kind becomes a group number in the request, the answer lands in state, and
 * render maps its records to the shape that ArticleTiles takes. While the list is empty nothing is
 * drawn.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {imageUrl, zq_image_default_url} from '../../../host/images';
import {NewUserType} from '../../../model/newUserType';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {ArticleTiles} from '../tiles';

export interface BeginnerArticle {
  article_id?: string | number;
  /**
   * May be absent or empty; render then puts the default picture in its place.
   */
  article_img?: string;
  article_title?: string;
}
/** The articles of each kind of newcomer. */
const groups: Partial<Record<NewUserType, number>> = {
  [NewUserType.Receiver]: 1,
  [NewUserType.Releaser]: 2,
  [NewUserType.Supplier]: 3,
};

/** How others have begun; nothing while there are no articles. */
export class BeginnerArticleList extends Living<{type: NewUserType}, {list: BeginnerArticle[]}> {
  state = {list: [] as BeginnerArticle[]};

  async componentDidMount() {
    // A kind without an entry in groups sends an empty ac_id; the request is still made.
    const ac_id = groups[this.props.type] ?? '';
    const {ok, data} = await this.latest('list', ask('article_beginner_guide_article_list', {ac_id}, {waits: true}));
    // A failed answer leaves the list empty, so the card stays hidden instead of showing an error.
    if (ok) this.setState({list: recordsIn(data)});
  }

  render() {
    const {list} = this.state;
    if (!list.length) return null;
    // The name picks the picture file, not the side: 'right' stands before the heading and 'left'
    // after it.
    const flourish = (name: string) => (
      <Image source={{uri: imageUrl(`zq_newUser/xinsou_${name}.png`)}} resizeMode="contain" style={styles.flourish} />
    );
    return (
      <View style={s.card}>
        <View style={[s.flexRow, s.center, s.gap_8, s.mb_12]}>
          {flourish('right')}
          <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3]}>
            {this.props.type === NewUserType.Releaser ? '下单宝典' : '爆单宝典'}
          </Text>
          {flourish('left')}
        </View>
        <ArticleTiles
          side={(s.SCREEN_WIDTH - 90) / 3}
          isShort
          list={list.map(({article_id, article_img, article_title}) => ({
            type: '1',
            article_id,
            title: article_title,
            img_url: article_img || zq_image_default_url,
          }))}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({flourish: {width: 40, height: 12}});
