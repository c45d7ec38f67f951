/*
 * Draws the rows found of one kind and leaves the look of a row to `draw`, so the shop, mall and
 * academy lists share their frame and their empty notice. Without rows the notice appears, and its
 * button runs `onEmpty`.
 */
import type {ReactElement} from 'react';
import {FlatList} from 'react-native';
import {LoadStateView} from '../../../Component/LoadStateView';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

interface Props<Row> {
  /**
   * Rows are keyed by their place, so they need no unique id and a record that comes twice is
   * drawn twice.
   */
  data: Row[];
  draw: (row: Row) => ReactElement;
  /** What stands there when nothing was found, and where else to look. */
  emptyText: string;
  emptyButton: string;
  onEmpty: () => void;
  /**
   * Stands only beneath rows; with empty data it is left out.
   */
  footer?: ReactElement;
}

/** What was found of one kind. */
export const ResultList = <Row,>({data, draw, emptyText, emptyButton, onEmpty, footer}: Props<Row>) => (
  <FlatList
    style={[s.flex1, s.bgc_bg]}
    contentContainerStyle={{paddingBottom: 24}}
    data={data}
    keyExtractor={(_, index) => String(index)}
    renderItem={({item}) => draw(item)}
    keyboardShouldPersistTaps="handled"
    ListEmptyComponent={
      <LoadStateView
        imgSource={{uri: imageUrl('zq_selectKeyWords/search_wujieguo.png')}}
        promptText={emptyText}
        btnText={emptyButton}
        callback={onEmpty}
      />
    }
    ListFooterComponent={data.length ? footer : undefined}
  />
);
