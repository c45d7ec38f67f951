import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../Component/PlaceholderImage';
import {Touch} from '../../Component/Touch';
import {WebViewType} from '../../model/webPage';
import {PushToPage} from '../../navigation';
import {toPage} from '../../services/toPage';
import * as s from '../../style';
import {type Flag, isOn, recordsIn} from '../../util';
import {articleInApp} from '../../webProjects';

/** A picture that leads to an article or, by the platform's code, to a screen. */
export interface ArticleTile {
  /** '1': an article. */
  type?: Flag;
  article_id?: string | number;
  act_key?: string;
  jump_url?: string;
  title?: string;
  img_url?: string;
}
const openTile = ({type, article_id = '', act_key, jump_url, title = ''}: ArticleTile): void => {
  if (!isOn(type)) return void toPage({ikey: act_key, url: jump_url, name: title});
  PushToPage('WebViewPage', {url: articleInApp(article_id), type: WebViewType.Type_ShowStatusBar, title});
};

interface Props {
  list?: ArticleTile[];
  /** Of a picture. */
  side: number;
  /** Titles have one line. */
  isShort?: boolean;
}
/** Such pictures in rows of three, each with its title. */
export const ArticleTiles = ({list, side, isShort}: Props) => (
  <View style={[s.flexRow, s.flexWrap, {rowGap: 16}]}>
    {recordsIn(list).map((tile, at) => (
      <Touch key={at} onPress={() => openTile(tile)} style={[s.aCenter, s.gap_8, styles.cell]}>
        <PlaceholderImage url={tile.img_url} style={{width: side, height: side, borderRadius: 8}} />
        <Text numberOfLines={isShort ? 1 : 2} style={[s.fs_12, s.c_3, s.ta_c, {width: side, lineHeight: 17}]}>
          {tile.title || '查看详情'}
        </Text>
      </Touch>
    ))}
  </View>
);

const styles = StyleSheet.create({cell: {width: '33.33%'}});
