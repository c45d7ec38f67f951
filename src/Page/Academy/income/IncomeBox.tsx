/*
 * Reads one income list and shows its first rows under a title, with a link to the whole list if
 * there are more. It reads by itself once mounted; the page around calls `_getData` through a ref
 * to have it read again. Until rows have come, a loading or failure view stands in their place.
 */
import {ChevronRight} from 'lucide-react-native';
import type {ReactElement} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import type {Answer} from '../../../api/ask';
import {Section} from '../../../Component/Fact';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {Touch} from '../../../Component/Touch';
import type {AcademyPage} from '../../../model/academy';
import * as s from '../../../style';
import {recordsIn} from '../../../util';

/**
 * The link needs a sixth row as its sign, so `load` has to ask for more than five: 5 rows give no
 * link, 6 do.
 */
const SHOWN = 5;

interface Props<Row> {
  title: string;
  load: () => Promise<Answer<AcademyPage<Row>>>;
  renderRow: (row: Row, index: number) => ReactElement;
  /** Shows all of them. */
  more: () => void;
  /** What is said without any, and what would bring some. */
  empty: {text: string; button: string; open: () => void};
}
/** The first rows of an income list. */
export class IncomeBox<Row extends object> extends Living<Props<Row>, {rows?: Row[]; failed?: boolean}> {
  /**
   * `rows` is undefined until a first answer succeeds and [] when there is nothing to show;
   * `render` tells the two apart.
   */
  state: {rows?: Row[]; failed?: boolean} = {};

  componentDidMount() {
    void this._getData();
  }
  /** Rows that can't be read again stay as they are. */
  _getData = async (): Promise<void> => {
    // `load` is taken from the props at each read, so it asks for whoever is acting then.
    const {ok, data} = await this.latest('rows', this.props.load());
    this.setState(ok ? {rows: recordsIn(data?.data), failed: false} : {failed: true});
  };

  /**
   * Rows go before `failed`: a failure is only shown while there are none from an earlier read.
   */
  render() {
    const {title, renderRow, more, empty} = this.props;
    const {rows, failed} = this.state;
    const link = (
      <Touch label={`查看更多${title}`} onPress={more} hitSlop={8} style={[s.flexRow, s.aCenter]}>
        <Text style={[s.fs_12, s.c_9]}>查看更多</Text>
        <ChevronRight size={14} color={s.color9} />
      </Touch>
    );
    return (
      <Section title={title} right={!!rows && rows.length > SHOWN && link}>
        {rows?.length ? (
          rows.slice(0, SHOWN).map((row, index) => <View key={index}>{renderRow(row, index)}</View>)
        ) : rows ? (
          <LoadStateView
            hideImage
            promptText={empty.text}
            promptTextStyle={s.fs_12}
            btnText={empty.button}
            callback={empty.open}
            style={styles.empty}
          />
        ) : (
          <LoadStateView
            hideImage
            isLoading={!failed}
            callback={this._getData}
            refresh={this._getData}
            style={styles.empty}
          />
        )}
      </Section>
    );
  }
}

const styles = StyleSheet.create({empty: {height: 110}});
