/*
 * Shows carriers in a modal card and passes the pressed one to the callback. The owner opens it
 * through a ref with _show, which also clears the last search. What is typed and what filters are
 * kept apart, so rows change on submit and not on each letter.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../../Component/Living';
import {ModalCard} from '../../../../Component/ModalCard';
import {SearchField} from '../../../../Component/SearchField';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';

export interface LogisticsCompany {
  logistics_name?: string;
  logistics_company?: string;
}
interface Props {
  data: readonly LogisticsCompany[];
  isShowSearch?: boolean;
  callback: (company: LogisticsCompany) => void;
}
/** More of them scroll. */
const SEEN = 5;

/** Which carrier takes the goods. */
export class HcSLogisticsCompanyModal extends Living<Props, {typed: string; keyword: string}> {
  state = {typed: '', keyword: ''};
  private frame = createRef<ModalCard>();

  /**
   * Resets both texts first, so the card opens with the full list each time.
   */
  _show = (): void => {
    this.setState({typed: '', keyword: ''});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  render() {
    const {data, isShowSearch, callback} = this.props;
    const {typed, keyword} = this.state;
    // An empty keyword keeps all rows. Otherwise the match is a case-sensitive part of
    // logistics_name, so a row that has only logistics_company is left out. Emptying the field
    // also empties the keyword, which brings the full list back without a submit.
    const rows = keyword ? data.filter(({logistics_name}) => logistics_name?.includes(keyword)) : data;
    return (
      <ModalCard ref={this.frame} closesOutside style={{height: isShowSearch ? 340 : 310}}>
        {isShowSearch && (
          <View style={styles.search}>
            <SearchField
              value={typed}
              maxLength={20}
              placeholder="输入物流公司进行筛选"
              onChange={typed => this.setState(({keyword}) => ({typed, keyword: typed && keyword}))}
              onSubmit={() => this.setState({keyword: typed})}
            />
          </View>
        )}
        <ScrollView scrollEnabled={rows.length > SEEN} keyboardShouldPersistTaps="handled">
          {rows.map((row, at) => (
            <Touch key={at} onPress={() => this.frame.current?.hide(() => callback(row))} style={styles.row}>
              <Text style={[s.fs_15, s.c_3]}>{row.logistics_name || row.logistics_company}</Text>
            </Touch>
          ))}
        </ScrollView>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  search: {...s.flexRow, padding: 12},
  row: {...s.center, ...s.border_b, height: 60},
});
