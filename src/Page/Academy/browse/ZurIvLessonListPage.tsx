/*
 * Shows lessons under four fee classes, each with a paged list of its own. The chips and the pages
 * share `index` from the state and both report to `choose`, so whichever of them changes it, the
 * other follows. That same index travels through `drawTab` into the request as `learn_type`.
 */
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {HyLessonCard} from '../../../Component/academy/HyLessonCard';
import {lessonKey} from '../../../Component/academy/lessons';
import {Chips} from '../../../Component/Chips';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {TabPages} from '../../../Component/TabPages';
import {HyIsSH} from '../../../globals';
import type {HyLessonItem} from '../../../model/academy';
import * as s from '../../../style';
import type {AcademyRoutes} from '../routes';

/**
 * The order matters: a title's position is the value sent as `learn_type`, so 'VIP课程' asks for 2.
 * Putting a title in between would shift what the later tabs ask for.
 */
const titles = ['全部课程', '免费课程', 'VIP课程', '精品课程'];
/**
 * Defined once outside the component, so the list gets the same function at each draw.
 */
const drawLesson = (lesson: HyLessonItem) => <HyLessonCard data={lesson} />;

/** The newest lessons of one fee class; 0 is all of them. */
const HyLessonListTab = ({type}: {type: number}) => (
  <PagedList
    isLive
    load={page => ask('hy_lesson_getList', {page, learn_type: type, is_verify: HyIsSH && s.isIOS() ? 1 : 0})}
    keyOf={lessonKey}
    renderRow={drawLesson}
    columns={2}
    isStill
    empty={<EmptyDataView hideBtn />}
  />
);

/** Lessons by what they ask for. */
export default class ZurIvLessonListPage extends Page<AcademyRoutes['ZurIvLessonListPage'], {index: number}> {
  /**
   * The route's value is used only if a title stands at that position: '3' opens '精品课程', while 7
   * or a missing value opens 0.
   */
  state = {index: titles[Number(this.params.learn_type)] ? Number(this.params.learn_type) : 0};
  private choose = (index: number) => this.setState({index});

  render() {
    const {index} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="花艺课程" lineColor={s.colorClear} />
        <TabPages
          titles={titles}
          index={index}
          onChange={this.choose}
          lazy
          bar={
            <View style={[s.bgc_w, s.border_b, {paddingBottom: 10}]}>
              <Chips
                scrolls
                isFilled
                options={titles.map((label, value) => ({value, label}))}
                value={index}
                onChange={this.choose}
              />
            </View>
          }
          renderPage={drawTab}
        />
      </View>
    );
  }
}
/**
 * It may stand below the class because `render` reads it only after the whole module has been
 * evaluated.
 */
const drawTab = (type: number) => <HyLessonListTab type={type} />;
