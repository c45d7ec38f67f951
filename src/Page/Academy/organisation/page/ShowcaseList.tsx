/*
 * Lists what an organisation shows of one kind, with adding and removing for those whom
 * `mayExhibit` admits. `exhibits` supplies the loading, sending, keys and drawing, so the list
 * works for whichever kind it is given. Ticks are held by `selection`, which redraws the component
 * on change and is shared by the bar, the list and the rows. A removal goes out through
 * `exhibits.send`, after which the list is read again.
 */
import {createRef, type ReactElement, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {Button} from '../../../../Component/Button';
import {EmptyDataView, emptyType} from '../../../../Component/EmptyDataView';
import {PagedList} from '../../../../Component/PagedList';
import {type Mark, Selection, SelectionBar} from '../../../../Component/Selection';
import {HY_GETUSERINFO_SUCCESS} from '../../../../host/events';
import * as s from '../../../../style';
import {type Asked, type Exhibits, mayExhibit} from './exhibits';

interface Props<Row> {
  exhibits: Exhibits<Row>;
  org_id: number | string;
  /** Leads to where the organisation chooses what else to show. */
  add: (added: () => void) => void;
  /** Which of them are listed. */
  query?: Partial<Asked>;
  /** What chooses `query`, around the list. */
  around?: (list: ReactElement) => ReactNode;
}

/** What an organisation shows on its page, one kind of it. Its own people add to it and take away from it here. */
export class ShowcaseList<Row extends object> extends Acting<Props<Row>, {hasRows: boolean}> {
  state = {hasRows: false};
  private list = createRef<PagedList<Row>>();
  /**
   * Built once from the first props: a later change of `exhibits` would not reach its `idOf`.
   */
  private selection = new Selection<Row>({idOf: this.props.exhibits.idOf, onChange: () => this.forceUpdate()});

  componentDidMount() {
    // `mayExhibit` is asked while rendering and is not held in state, so a redraw is needed for
    // the controls to follow the user's data.
    this.listen(HY_GETUSERINFO_SUCCESS, () => this.forceUpdate());
  }
  private reload = () => void this.list.current?.reload();
  /**
   * `query` may replace the empty keyword, but `org_id` and `isShown` come after it and cannot be
   * overridden.
   */
  private load = (page: number, size: number, query: Partial<Asked> = {}) => {
    const {exhibits, org_id} = this.props;
    return exhibits.load(page, size, {keyword: '', ...query, org_id, isShown: true});
  };

  /**
   * With no rows the button that cancels choosing disappears, so choosing has to end here as well.
   */
  private answered = ({rows}: {rows: readonly Row[]}) => {
    this.setState({hasRows: rows.length > 0});
    if (!rows.length) this.selection.end();
  };

  /**
   * The 0 takes the rows off the page; `ShowcasePicker` sends 1 to put them on.
   */
  private remove = (rows: Row[]) => {
    const {exhibits, org_id} = this.props;
    void exhibits.send(this, rows, org_id, 0, {
      says: '操作成功',
      fails: '操作失败',
      reload: () => this.list.current?.readAgain(),
    });
  };

  /**
   * `isSelect` has three states: undefined while nobody is choosing, and true or false for a
   * ticked or unticked row once choosing has begun.
   */
  private draw = (row: Row, {isChoosing, isSelect}: Mark) =>
    this.props.exhibits.draw(row, {
      isSelect: isChoosing ? isSelect : undefined,
      toggle: () => this.selection.toggle(row),
      changed: this.reload,
    });

  render() {
    const {exhibits, org_id, add, query, around = list => list} = this.props;
    const {name} = exhibits;
    const {isChoosing, start, end} = this.selection;
    const isOwn = mayExhibit(org_id);
    // Hands over `reload`, so that the place where things are added can refresh this list.
    const adds = () => add(this.reload);
    return (
      <View style={s.flex1}>
        {/* Above the list: its foot is out of sight until the head of the page has scrolled away. */}
        {isOwn && this.state.hasRows && (
          <View style={[s.flexRow, s.gap_12, styles.own]}>
            <Button small look="line" text={`添加${name}展示`} onPress={adds} style={s.flex1} />
            <Button
              small
              look="line"
              text={isChoosing ? '取消' : '展示管理'}
              onPress={isChoosing ? end : start}
              style={s.flex1}
            />
          </View>
        )}
        {isOwn && (
          <SelectionBar
            isInTab
            offersNone
            selection={this.selection}
            action="移除展示"
            none={`请选择要移除展示的${name}`}
            onAction={this.remove}
          />
        )}
        {around(
          <PagedList
            isLive
            ref={this.list}
            load={this.load}
            query={query}
            columns={exhibits.columns}
            keyOf={exhibits.idOf}
            renderRow={this.draw}
            selection={this.selection}
            onAnswer={this.answered}
            contentStyle={{paddingBottom: 12}}
            empty={
              <EmptyDataView
                type={emptyType.ENROLLMENT}
                promptText={`暂无${name}展示`}
                btnText={`添加${name}展示`}
                hideBtn={!isOwn}
                callback={adds}
              />
            }
          />,
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({own: {...s.bgc_w, paddingHorizontal: 12, paddingVertical: 10}});
