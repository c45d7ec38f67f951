/*
 * Shows a strip of lessons with chips to choose their order. A chip or a call of `_getData` leads
 * to `load`, which asks the server and puts the answer into the store; the strip is then drawn
 * from the store, not from local state. The local state holds only the chosen filter and whether
 * an answer has come, which tells waiting from having nothing.
 */
import {connect} from 'react-redux';
import {ask} from '../../../api/ask';
import {Chips} from '../../../Component/Chips';
import {EmptyDataView, emptyType} from '../../../Component/EmptyDataView';
import {Living} from '../../../Component/Living';
import {PushToPage} from '../../../navigation';
import type {RootState} from '../../../store';
import {updateHomeHyData} from '../../../store/zqData';
import {hyStyleColor} from '../../../style';
import {CardStrip, CardStripRoom} from '../cards/CardStrip';
import {listOf} from '../home/records';
import {AcademyLessonCard, LESSON_CARD} from './AcademyLessonCard';
import type {AcademyHome, LessonRecord} from './records';
import {SectionTitle} from './SectionTitle';

export const LessonFilterTab = {NEW: '2', HOT: '3'} as const;
/**
 * The union of the values above, '2' | '3', under the same name as the constant.
 */
type LessonFilterTab = (typeof LessonFilterTab)[keyof typeof LessonFilterTab];
const tabs = [
  {value: LessonFilterTab.NEW, label: '最新推荐'},
  {value: LessonFilterTab.HOT, label: '热门推荐'},
];
/**
 * Shared by the placeholder and the empty notice, so one can replace the other without a change in
 * height.
 */
const CARD_HEIGHT = 179;

const fromStore = ({zqData}: RootState) => ({homeHyData: zqData.homeHyData as AcademyHome});
type Props = ReturnType<typeof fromStore> & {updateHomeHyData: typeof updateHomeHyData};

export const TeachingVideoCard = ({data}: {data: LessonRecord; isHome?: string; index?: number}) => (
  <AcademyLessonCard data={data} isHome="1" />
);
const openList = () => PushToPage('ZurIvLessonListPage');

/** The academy's lessons, newest or most watched first. */
class TeachingVideos extends Living<Props, {tab: LessonFilterTab; isAsked: boolean}> {
  state = {tab: LessonFilterTab.NEW as LessonFilterTab, isAsked: false};

  /** Loads both strips of the academy anew; the choice stays. */
  _getData = (tab = this.state.tab) => this.load(tab);

  private load = async (tab: LessonFilterTab) => {
    // Set before the request, so the chip reacts at once while the former lessons stay until the
    // answer arrives.
    this.setState({tab});
    // Only the answer to the last choice counts.
    const {ok, data} = await this.latest(
      'lessons',
      ask<AcademyHome>('index_get_zq_home_data', {filter_tab: tab}, {kind: 'academy'}),
    );
    // A failure leaves the store's lessons alone. Spreading turns a missing `data` into an empty
    // object.
    if (ok) this.props.updateHomeHyData({...data});
    // Set after a failure too; otherwise the placeholder would stay for good when there are no
    // lessons.
    this.setState({isAsked: true});
  };

  render() {
    const lessons = listOf(this.props.homeHyData.lession);
    const {tab, isAsked} = this.state;
    // Lessons already in the store are shown without waiting. Just one of three things is drawn
    // below the title: the placeholder, the strip or the empty notice.
    const isWaiting = !lessons.length && !isAsked;
    return (
      <>
        <SectionTitle title="教学视频" onMore={() => lessons.length && openList()} />
        {(lessons.length > 0 || isWaiting) && (
          <Chips options={tabs} value={tab} onChange={this.load} color={hyStyleColor} style={{marginBottom: 6}} />
        )}
        {isWaiting && <CardStripRoom width={LESSON_CARD} height={CARD_HEIGHT} />}
        {lessons.length > 0 && (
          <CardStrip onMore={openList}>
            {lessons.map((lesson, index) => (
              <TeachingVideoCard key={index} data={lesson} isHome="1" index={index} />
            ))}
          </CardStrip>
        )}
        {!lessons.length && isAsked && (
          <EmptyDataView
            type={emptyType.LESSION}
            promptText="暂无更多教学"
            hideBtn
            style={{height: CARD_HEIGHT}}
            emptySourceStyle={{width: 150, height: 108}}
          />
        )}
      </>
    );
  }
}
/**
 * `forwardRef` makes a ref reach the class itself rather than the wrapper, so an owner can call
 * `_getData`.
 */
export const HomeTeachingVideos = connect(fromStore, {updateHomeHyData}, null, {forwardRef: true})(TeachingVideos);
/**
 * Lets owners use the component's name as the type of that ref.
 */
export type HomeTeachingVideos = TeachingVideos;
