/*
 * Shows saved goods without letting them be changed: one card for the goods and below it a card
 * for each spec. `load` fetches the detail by the `id` the page was opened with, and `draw` lays
 * it out. In between, `specTable` joins two tables of the answer, the names of the properties and
 * each spec's values, into cells.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {PictureGrid} from '../../../../Component/PictureGrid';
import {RecordPage} from '../../../../Component/RecordPage';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import type {EarlierGoodsDetail, StockTable} from '../records';
import type {EarlierRoutes} from '../routes';

/** A property of one spec. */
export interface HcSGoodsSpecCell {
  /**
   * The key that the table of names and the table of values share. A value whose key has no name
   * there gets no cell.
   */
  key: string;
  title: string;
  value: string;
  /**
   * The same in all cells of a spec, so that `draw` can take the card's key from the first one.
   */
  goods_id: string;
}
/** Never shown. */
const HIDDEN = '17';
/** "60,70" from the least to the greatest. */
const shown = (title: string, value: string) => (title === '长度' ? `${String(value).replace(',', '-')}cm` : value);

/** The specs with the properties that have a name. */
const specTable = ({stock_name = {}, stock_val = {}}: StockTable = {}): HcSGoodsSpecCell[][] =>
  Object.entries(stock_val).map(([goods_id, values]) =>
    Object.entries(values ?? {}).flatMap(([key, value]) =>
      key in stock_name && key !== HIDDEN ? [{key, title: stock_name[key] ?? '', value, goods_id}] : [],
    ),
  );

/** Goods to look at, with all their specs. */
export default class HcSGoodsDetailPage extends RecordPage<EarlierRoutes['HcSGoodsDetailPage'], EarlierGoodsDetail> {
  protected title = '商品详情';
  protected unread = {says: '数据获取失败，请稍后再试', closes: 1};
  protected load = async () => {
    const answer = await ask('hcs_goods_detail', {goods_common_id: this.params.id ?? ''});
    // A successful answer without data becomes an empty record, which `draw` gets through by its
    // defaults: no pictures, no lines and no spec cards.
    return answer.ok ? {...answer, data: answer.data ?? {}} : answer;
  };
  protected draw({goods_info = {}, goods_image = {}, goods_son_info}: EarlierGoodsDetail) {
    const {goods_name, cate_name, search_keyword, purchase_notes} = goods_info;
    const {goods_common_img_url: main = '', goods_common_img_list} = goods_image;
    // The main picture comes first, and empty addresses are dropped so that the grid is left out
    // when nothing remains.
    const pictures = [main, ...recordsIn(goods_common_img_list).map(({img_url = ''}) => img_url)].filter(Boolean);
    // Gives `false` for a missing text, so no label stands there without its value.
    const line = (label: string, text?: string) =>
      !!text && (
        <Text style={[s.fs_13, s.c_6, {lineHeight: 20}]}>
          {label}
          {text}
        </Text>
      );
    return (
      <>
        <View style={[s.card, s.gap_8]}>
          {pictures.length > 0 && <PictureGrid pictures={pictures.map(url => ({url, name: url}))} />}
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>{goods_name}</Text>
          {line('类目：', cate_name)}
          {line('关键词：', search_keyword)}
          {line('购买须知：\n', purchase_notes)}
        </View>
        {specTable(goods_son_info).map((cells, at) => (
          <View key={cells[0]?.goods_id ?? at} style={[s.card, s.flexRow, s.flexWrap]}>
            {cells.map(({key, title, value}) => (
              <Text key={key} style={[s.fs_13, s.c_3, {width: '50%', lineHeight: 26}]}>
                <Text style={s.c_9}>{title}：</Text>
                {shown(title, value)}
              </Text>
            ))}
          </View>
        ))}
      </>
    );
  }
}
