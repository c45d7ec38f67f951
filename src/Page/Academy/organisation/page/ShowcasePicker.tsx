/*
 * Offers what an organisation does not show yet and sends the ticked rows together. `PagedList`
 * loads through `exhibits`, for the keyword given by the parent, and the ticks live in
 * `selection`. Adding turns those ticks back into rows in list order, sends them, and has the list
 * read again. The parent can ask for a fresh reading through `reload` and hears of additions
 * through `callback`.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {EmptyDataView, emptyType} from '../../../../Component/EmptyDataView';
import {PagedList} from '../../../../Component/PagedList';
import {type Mark, Selection} from '../../../../Component/Selection';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import type {Exhibits} from './exhibits';

interface Props<Row> {
  exhibits: Exhibits<Row>;
  /** The organisation's own. */
  org_id: number | string;
  keyword: string;
  /** Said when nothing is ticked. */
  none: string;
  /** Runs when some were added. */
  callback: () => void;
}

/** What could go onto an organisation's page: several are ticked and added at once. */
export class ShowcasePicker<Row extends object> extends Acting<Props<Row>> {
  private list = createRef<PagedList<Row>>();
  private selection = new Selection<Row>({
    idOf: this.props.exhibits.idOf,
    // Once the component is gone, a late change of the selection must not force a redraw.
    onChange: () => this.gone || this.forceUpdate(),
  });

  /**
   * Choosing is all this list is for, so it begins at once, without a button.
   */
  componentDidMount() {
    this.selection.start();
  }
  /**
   * `isShown: false` keeps out what is already on the page, so added rows drop out at the next
   * reading.
   */
  private load = (page: number, size: number, keyword: string) => {
    const {exhibits, org_id} = this.props;
    return exhibits.load(page, size, {org_id, keyword, isShown: false});
  };

  reload = () => void this.list.current?.readAgain();

  private add = () => {
    const {exhibits, org_id, none, callback} = this.props;
    // `chosen` alone would not give the order of the list. With rows A, B, C and ticks on C and
    // then A, the filter below yields A, C. Rows are matched as objects, not by id.
    const ticked = new Set(this.selection.chosen);
    if (!ticked.size) return toast(none);
    // Sent in the order of the list, which is the order on the page.
    const chosen = this.list.current?.loader.rows.filter(row => ticked.has(row)) ?? [];
    void exhibits.send(this, chosen, org_id, 1, {
      says: '操作成功',
      fails: '操作失败',
      reload: () => this.list.current?.readAgain(),
      done: callback,
    });
  };

  private draw = (row: Row, {isSelect}: Mark) =>
    this.props.exhibits.drawToPick(row, {
      isSelect,
      toggle: () => this.selection.toggle(row),
      // A row that reports a change has the list loaded again, so that it does not stand there
      // with old data.
      changed: () => void this.list.current?.reload(),
    });

  render() {
    const {exhibits, keyword} = this.props;
    return (
      <View style={s.flex1}>
        <PagedList
          ref={this.list}
          load={this.load}
          query={keyword}
          columns={exhibits.columns}
          keyOf={exhibits.idOf}
          renderRow={this.draw}
          selection={this.selection}
          contentStyle={{paddingBottom: 12}}
          empty={<EmptyDataView type={emptyType.ENROLLMENT} promptText={`没有可添加的${exhibits.name}`} hideBtn />}
        />
        <View style={[s.bgc_w, s.br_t]}>
          <Text style={[s.fs_14, s.c_6, {paddingHorizontal: 16, paddingTop: 10}]}>
            已选中<Text style={this.theme.c_t}>{this.selection.count}</Text>个
          </Text>
          <BottomActionBar data={[{name: '添加', callback: this.add}]} />
        </View>
      </View>
    );
  }
}
