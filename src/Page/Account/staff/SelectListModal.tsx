/*
 * Lets the user choose one or several rows from a paged list in a sheet. The owner opens it
 * through _show with the rows chosen so far, and the selection lives in the state until onDone
 * hands it back. With several, taps add and remove rows until the button confirms; otherwise the
 * first tap closes the sheet with that row. Once the whole list has been read, the selection is
 * matched against it.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {RadioMark} from '../../../Component/Choice';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import {LoadMoreState, type PagedLoader, type PagedOptions} from '../../../Component/PagedLoader';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

interface Props<Row extends object> extends Pick<PagedOptions<Row, undefined>, 'rows'> {
  title: string;
  /** Where the rows come from. */
  path: 'sub_account_role_list' | 'sub_account_team_list' | 'sub_account_user_list' | 'sub_account_get_role_config';
  idOf: (row: Row) => string | undefined;
  nameOf: (row: Row) => string | undefined;
  /** Any number may be chosen; else the first tap decides. */
  several?: boolean;
  /** Whether the row must stay chosen. */
  isFixed?: (row: Row) => boolean;
  emptyText: string;
  /**
   * Runs once the sheet has hidden, with an array even for a single choice. A sheet closed in
   * another way reports nothing.
   */
  onDone: (chosen: Row[]) => void;
}

/** A sheet with the member's groups, roles, regions or employees to choose from. */
export class SelectListModal<Row extends object> extends Living<Props<Row>, {chosen: Row[]}> {
  state = {chosen: [] as Row[]};
  private sheet = createRef<SheetModal>();

  /** Opens the sheet. The rows that are chosen already need nothing but their ids. */
  _show = (chosen: Row[] = []): void => {
    // Replaces whatever was left from the last time, so taps that were never confirmed don't come
    // back.
    this.setState({chosen});
    this.sheet.current?.show();
  };

  private load = (page: number, limit: number) => ask(this.props.path, {page, limit});
  /**
   * Ids are compared as text, so 7 and '7' are the same row. Rows without an id would all count as
   * one, since each reads 'undefined'.
   */
  private isSame = (one: Row) => (other: Row) => String(this.props.idOf(one)) === String(this.props.idOf(other));
  private has = (row: Row) => this.state.chosen.some(this.isSame(row));
  /** What the whole list no longer has was deleted meanwhile. It can't stay chosen, for no row is left to take it out. */
  private listed = ({rows, footer, failure}: PagedLoader<Row>) => {
    // A failed answer proves nothing, and while more pages may come a row could still turn up, so
    // both leave the selection alone. An empty list counts as whole whatever its footer says.
    if (failure !== null || (rows.length && footer !== LoadMoreState.notDataState)) return;
    const {isFixed} = this.props;
    // A row found in the list replaces the chosen one, which may hold no more than an id. A
    // missing row stays only if it is fixed; otherwise flatMap drops the empty array. With 1, 2
    // and 3 chosen and 1 and 3 listed, 2 goes unless it is fixed.
    const stays = (each: Row) => rows.find(this.isSame(each)) ?? (isFixed?.(each) ? each : []);
    this.setState(({chosen}) => ({chosen: chosen.flatMap(stays)}));
  };
  /**
   * A fixed row can be added by a tap but not taken out again. A single choice never enters the
   * state, as it goes straight to done.
   */
  private tap = (row: Row) => {
    const {several, isFixed} = this.props;
    if (!several) return this.done([row]);
    if (!this.has(row)) return this.setState(({chosen}) => ({chosen: [...chosen, row]}));
    const isRow = this.isSame(row);
    if (!isFixed?.(row)) this.setState(({chosen}) => ({chosen: chosen.filter(each => !isRow(each))}));
  };
  private done = (chosen: Row[]) => this.sheet.current?.hide(() => this.props.onDone(chosen));

  /**
   * Handed to the list as rowState, and comes back as the second argument of row.
   */
  private mark = (row: Row) => ({isChosen: this.has(row)});
  private row = (row: Row, {isChosen}: {isChosen: boolean}) => (
    <Touch
      quick
      role={this.props.several ? 'checkbox' : 'radio'}
      selected={isChosen}
      onPress={() => this.tap(row)}
      style={[s.flexRow, s.aCenter, s.gap_12, s.border_b, {minHeight: 52, marginHorizontal: 16}]}
    >
      <Text numberOfLines={1} style={[s.flex1, s.fs_15, isChosen ? [s.c_t, s.fw_m] : s.c_3]}>
        {this.props.nameOf(row)}
      </Text>
      <RadioMark on={isChosen} size={20} />
    </Touch>
  );

  /**
   * The button shows the count, such as 确定（3） for three rows. It also works with none chosen, and
   * onDone then gets an empty array.
   */
  render() {
    const {title, several, rows, idOf, emptyText} = this.props;
    const {chosen} = this.state;
    return (
      <SheetModal ref={this.sheet} title={title}>
        <View style={{height: s.SCREEN_HEIGHT * 0.45}}>
          <PagedList<Row>
            load={this.load}
            size={20}
            rows={rows}
            keyOf={idOf}
            rowState={this.mark}
            renderRow={this.row}
            onAnswer={this.listed}
            emptyText={emptyText}
          />
        </View>
        {several && (
          <Button
            text={chosen.length ? `确定（${chosen.length}）` : '确定'}
            onPress={() => this.done(chosen)}
            style={[s.mt_12, {marginHorizontal: 16}]}
          />
        )}
      </SheetModal>
    );
  }
}
