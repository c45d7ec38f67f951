/*
 * Gives list pages of a supplier's settings their common frame: title, paged entries and a button
 * below that adds one. A subclass supplies texts, loading, keys and the drawing of a row; `render`
 * passes these to `PagedList`, and `remove` deletes an entry and reloads the list through the
 * shared ref.
 */
import {createRef, type ReactElement, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import type {Answer} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import type {Write} from '../../../Component/screen/Writer';
import * as s from '../../../style';

type Id = string | number | undefined;

/** What a wholesaler keeps: entries to add, to change and to delete. */
export abstract class KeptListPage<Row extends object, P extends object = object, S = object> extends Page<P, S> {
  protected abstract title: string;
  protected abstract emptyText: string;
  /** What the button below says. */
  protected abstract addText: string;
  protected abstract add(): void;
  /**
   * A property and not a method, as are `idOf` and `drawRow`: `render` hands them over unbound, so
   * a subclass should define them as arrow functions if they use `this`.
   */
  protected abstract load: (page: number, size: number) => Promise<Answer<unknown>>;
  protected abstract idOf: (row: Row) => Id;
  protected abstract drawRow: (row: Row) => ReactElement;
  /** All of them come at once. */
  protected isWhole = false;

  protected list = createRef<PagedList<Row>>();

  /**
   * The arrow keeps `this` when the function is passed on, as `remove` does. Without a mounted
   * list it does nothing.
   */
  protected reload = () => this.list.current?.reload();
  /**
   * The caller gives the question to confirm and the call to make; messages and the reload are the
   * same for each kind of entry.
   */
  protected remove = (question: string, deletion: Pick<Write, 'path' | 'params'>) =>
    void this.write({
      ...(deletion as Write),
      question,
      says: () => '已删除',
      fails: '删除失败',
      reload: this.reload,
    });

  /** After each answer. */
  protected answered(_rows: readonly Row[], _loaded: boolean, _answer: unknown): void {}
  /** Between the title and the entries. */
  protected above(): ReactNode {
    return null;
  }
  /** Sheets of the page. */
  protected sheets(): ReactNode {
    return null;
  }

  render() {
    // The button calls `add` without arguments, so a subclass may give `add` an optional entry and
    // take its absence to mean a new one. For a whole list `endsWith` answers true at once, so no
    // further page is expected.
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={this.title} />
        {this.above()}
        <PagedList
          ref={this.list}
          load={this.load}
          endsWith={this.isWhole ? () => true : undefined}
          keyOf={this.idOf}
          renderRow={this.drawRow}
          onAnswer={({rows, loaded, first}) => this.answered(rows, loaded, first)}
          emptyText={this.emptyText}
          noMoreTitle="我是有底线的~"
        />
        <BottomActionBar data={[{name: this.addText, callback: () => this.add()}]} />
        {this.sheets()}
      </View>
    );
  }
}

/** An entry stands on a card. */
export const {keptCard} = StyleSheet.create({
  keptCard: {...s.bgc_w, ...s.radius, marginHorizontal: 12, marginTop: 12, padding: 12, gap: 8},
});
