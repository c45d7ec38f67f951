/*
 * Frame shared by the full income lists: a title bar, a paged list and a button back to the top. A
 * subclass supplies the title, the request and the row; the list calls these as it needs pages and
 * rows.
 */
import {createRef, type ReactElement} from 'react';
import {View} from 'react-native';
import type {Answer} from '../../../api/ask';
import {BackToTopButton} from '../../../Component/BackToTopButton';
import {EmptyDataView, emptyType} from '../../../Component/EmptyDataView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {EventName_ChangeHyIdentityListener} from '../../../host/events';
import type {AcademyPage} from '../../../model/academy';
import * as s from '../../../style';

/** All rows of one of the income lists. */
export abstract class IncomeListPage<Row extends object> extends Page {
  protected abstract title: string;
  protected abstract load: (page: number, size: number) => Promise<Answer<AcademyPage<Row>>>;
  protected abstract renderRow: (row: Row, place: {index: number}) => ReactElement;
  /**
   * Undefined serves rows that have no id; a subclass whose rows have one overrides this.
   */
  protected keyOf = (_: Row): string | undefined => undefined;
  private list = createRef<PagedList<Row>>();
  private top = createRef<BackToTopButton>();

  /**
   * The rows belong to the role that was acting, so a change of role reads them anew.
   */
  componentDidMount() {
    this.listen(EventName_ChangeHyIdentityListener, () => void this.list.current?.reload());
  }

  /**
   * Looks up `renderRow` only when a row is drawn, because a subclass's fields are set after those
   * of this class.
   */
  private draw = (row: Row, place: {index: number}) => (
    <View style={[s.bgc_w, {paddingHorizontal: 12}]}>{this.renderRow(row, place)}</View>
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={this.title} />
        <PagedList
          isLive
          ref={this.list}
          load={this.load}
          size={20}
          keyOf={this.keyOf}
          rowState={placeOf}
          renderRow={this.draw}
          noMoreTitle="没有更多数据了"
          empty={<EmptyDataView hideBtn type={emptyType.LESSION} />}
          onScroll={({nativeEvent}) => this.top.current?._changeDisplayToTop(nativeEvent.contentOffset.y)}
        />
        <BackToTopButton ref={this.top} callback={() => this.list.current?.toTop()} />
      </View>
    );
  }
}
/**
 * Hands each row its index, which arrives in `renderRow` as `place`.
 */
const placeOf = (_: object, index: number) => ({index});
