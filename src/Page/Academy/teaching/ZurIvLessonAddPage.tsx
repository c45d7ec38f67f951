/*
 * Lets the member pick lessons for a collection from the published ones, with a search by name.
 * The choice is held in state in the order of tapping and starts from the lessons the opener
 * passed in. PagedList gets its rows through load and asks placeOf for the number each row shows.
 * The button hands the whole choice back, replacing the opener's list.
 */
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {EmptyDataView, emptyType} from '../../../Component/EmptyDataView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {SearchBar} from '../../../Component/SearchBar';
import {toast} from '../../../host/toast';
import type {HyLessonItem} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {TeacherRoutes} from '../teacherRoutes';
import {CollectLessonItem} from './CollectLessonItem';

/** A collection is made of lessons that everybody may see. */
const PUBLISHED = '2';
/**
 * Compared as text, so that 12 and '12' are the same lesson whichever page supplied it.
 */
const idOf = ({lession_id}: HyLessonItem) => String(lession_id ?? '');

/** Chooses the lessons of a collection among one's own, in the order in which they are to stand. */
export default class ZurIvLessonAddPage extends Page<
  TeacherRoutes['ZurIvLessonAddPage'],
  {chosen: HyLessonItem[]; keyword: string}
> {
  /**
   * The choice is kept apart from the rows, so a new search does not lose it.
   */
  state = {chosen: recordsIn(this.given('lessons')), keyword: ''};

  private load = (page: number, limit: number, keyword: string) =>
    ask('hy_lession_getUserLession', {page, limit, audit_status: PUBLISHED, keyword});
  private search = (keyword: string) => this.setState({keyword});

  private toggle = (lesson: HyLessonItem) =>
    this.setState(({chosen}) => {
      // If filtering made the list shorter, the lesson was in it and is now removed; otherwise it
      // goes to the end. From A, B, C a tap on B leaves A, C, and C moves from place 3 to 2;
      // another tap gives A, C, B.
      const rest = chosen.filter(each => idOf(each) !== idOf(lesson));
      return {chosen: rest.length < chosen.length ? rest : [...chosen, lesson]};
    });
  /**
   * Places count from 1. findIndex gives -1 for a lesson not chosen, which makes 0.
   */
  private placeOf = (lesson: HyLessonItem) => ({
    atIndex: this.state.chosen.findIndex(each => idOf(each) === idOf(lesson)) + 1,
  });
  private drawRow = (lesson: HyLessonItem, {atIndex}: {atIndex: number}) => (
    <CollectLessonItem data={lesson} type="Select" atIndex={atIndex} select={() => this.toggle(lesson)} />
  );

  /**
   * An empty choice is not handed back: the member stays here and is told to choose.
   */
  private done = () => {
    const {chosen} = this.state;
    if (chosen.length) this.finish({give: [chosen]});
    else toast('请选择课程');
  };

  render() {
    const {chosen, keyword} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="添加课程" />
        <SearchBar placeholder="请输入课程名称" onFind={this.search} containerStyle={s.bgc_w} />
        <PagedList
          columns={2}
          load={this.load}
          query={keyword}
          rows="list"
          keyOf={idOf}
          rowState={this.placeOf}
          renderRow={this.drawRow}
          contentStyle={{paddingBottom: 12}}
          empty={
            <EmptyDataView
              type={emptyType.LESSION}
              promptText="暂无审核通过的课程"
              btnText="上传课程"
              callback={() => PushToPage('ZurIvLessonUpLoadPage')}
            />
          }
        />
        <BottomActionBar data={[{name: `确定(${chosen.length})`, callback: this.done}]} />
      </View>
    );
  }
}
