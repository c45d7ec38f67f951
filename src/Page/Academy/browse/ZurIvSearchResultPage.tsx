/*
 * Lists the lessons for a keyword or a category from the route. The title and the request draw on
 * the same two values but rank them differently: the title prefers the category's name, the
 * request prefers the keyword.
 */
import {View} from 'react-native';
import {HyLessonCard} from '../../../Component/academy/HyLessonCard';
import {lessonKey} from '../../../Component/academy/lessons';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {type HyLessonItem, HySearchType} from '../../../model/academy';
import * as s from '../../../style';
import type {AcademyRoutes} from '../routes';
import {SwipeRefreshList} from '../SwipeRefreshList';

const drawLesson = (lesson: HyLessonItem) => <HyLessonCard data={lesson} />;
const NEWEST = 2;

/** The lessons that a keyword fits, or the newest ones. */
export default class ZurIvSearchResultPage extends Page<AcademyRoutes['ZurIvSearchResultPage']> {
  render() {
    const {keyword = ''} = this.params;
    const {name, type} = this.given('learnCat') ?? {};
    // Compared as text, so a type given as a number or as a string counts the same. When it
    // matches, only the sort order is sent; a keyword may still show in the title but does not
    // narrow the list.
    const isLatest = String(type) === String(HySearchType.Latest);
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={name || keyword || '搜索结果'} />
        <SwipeRefreshList
          isLive
          url="hy_lession_index_list"
          params={isLatest ? {sort: NEWEST} : {keyword: String(keyword || name || '')}}
          keyOf={lessonKey}
          renderRow={drawLesson}
          columns={2}
          empty={<EmptyDataView hideBtn promptText="没有找到相关课程" />}
        />
      </View>
    );
  }
}
