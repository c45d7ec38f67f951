/*
 * Shows the latest earnings of new shops as rows that roll upwards by themselves. The rows are
 * fetched once, on mount, and kept in state; until they arrive, or if none do, the whole card
 * including its heading stays away. Members cannot swipe, so the timer alone moves the rows.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Carousel} from '../../../Component/Carousel';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';
import {recordsIn} from '../../../util';

/** What a new shop has earned with its first orders. */
export interface NewcomerDealRow {
  /** The shop's city, and its name masked. */
  title: string;
  /**
   * This and the next two are put into the sentence as they come, without adding a unit or
   * formatting.
   */
  date: string;
  orderCount: string;
  price: string;
}
/**
 * Height of a row and length of a carousel step at once; if they differed, the carousel would stop
 * between rows. One deal gives a window of 60, two or more give 120.
 */
const ROW = 60;

/** The latest orders of new shops, as the platform tells them; nothing while there are none. */
export class NewcomerDealsTicker extends Living<object, {list: NewcomerDealRow[]}> {
  state = {list: [] as NewcomerDealRow[]};

  async componentDidMount() {
    const {data} = await this.latest('deals', ask('index_new_get_ticker', {type: 'deal'}, {waits: true}));
    // A failed request or an answer without a list goes through here too.
    this.setState({list: recordsIn(data?.list)});
  }

  render() {
    const {list} = this.state;
    if (!list.length) return null;
    return (
      <View style={s.card}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3, s.mb_8]}>
          新人实时成交情况
        </Text>
        <Carousel
          vertical
          autoplay={1.6}
          duration={600}
          pageLength={ROW}
          swipes={false}
          style={{height: Math.min(2, list.length) * ROW}}
        >
          {list.map(({title, date, orderCount, price}, at) => (
            <View key={at} style={[s.jCenter, styles.row]}>
              <Text numberOfLines={2} style={styles.text}>
                {title}，入驻<Text style={s.c_t}>{date}</Text>，接单<Text style={s.c_t}>{orderCount}</Text>
                ，收入<Text style={s.c_t}>{price}</Text>
              </Text>
            </View>
          ))}
        </Carousel>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {height: ROW, paddingHorizontal: 8},
  text: {...s.fs_13, ...s.c_6, lineHeight: 20},
});
