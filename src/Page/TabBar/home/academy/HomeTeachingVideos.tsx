/*
 * Loads the academy's home data for the chosen filter, puts it in the store and shows the lessons
 * from there. A load starts from a chip or from outside through the ref; mounting alone does not
 * start one in this class. The answer travels through homeHyData instead of local state, so
 * HomeBoutiqueLessons, which reads the same record, follows along.
 */
import {connect} from 'react-redux';
import {ask} from '../../../../api/ask';
import {Chips} from '../../../../Component/Chips';
import {Living} from '../../../../Component/Living';
import {LOAD_FAILED} from '../../../../Component/LoadStateView';
import {PushToPage} from '../../../../navigation';
import {type RootState, store} from '../../../../store';
import {updateHomeHyData} from '../../../../store/zqData';
import {recordsIn} from '../../../../util';
import {LessonStrip} from './LessonStrip';
import {SectionTitle} from './SectionTitle';

/**
 * The values are sent to the server as filter_tab.
 */
export const LessonFilterTab = {NEW: '2', HOT: '3'} as const;
type LessonFilterTab = (typeof LessonFilterTab)[keyof typeof LessonFilterTab];
const tabs = [
  {value: LessonFilterTab.NEW, label: '最新推荐'},
  {value: LessonFilterTab.HOT, label: '热门推荐'},
];

const fromStore = ({zqData}: RootState) => ({homeHyData: zqData.homeHyData});
const openList = () => PushToPage('ZurIvLessonListPage');

/** The academy's lessons, newest or most watched first. */
class TeachingVideos extends Living<
  ReturnType<typeof fromStore>,
  {tab: LessonFilterTab; isAsked: boolean; hasFailed: boolean}
> {
  /**
   * The cast keeps tab typed as either filter. Without it the type would be inferred as '2' alone,
   * and _getData, whose default is this.state.tab, would refuse the other.
   */
  state = {tab: LessonFilterTab.NEW as LessonFilterTab, isAsked: false, hasFailed: false};

  /** Loads both strips of the academy anew; the choice stays. */
  _getData = async (tab = this.state.tab) => {
    // Set before the request, so the chip reacts at once. The strip is keyed by tab and starts
    // afresh, but shows the lessons already in the store until the answer arrives.
    this.setState({tab});
    // Only the answer to the last choice counts.
    const {ok, data} = await this.latest('lessons', ask('index_get_zq_home_data', {filter_tab: tab}));
    // After a failure the store is left alone and earlier lessons stay visible; the failure text
    // appears just when there are none.
    if (ok) store.dispatch(updateHomeHyData({...data}));
    this.setState({isAsked: true, hasFailed: !ok});
  };

  render() {
    const lessons = recordsIn(this.props.homeHyData.lession);
    const {tab, isAsked, hasFailed} = this.state;
    return (
      <>
        <SectionTitle title="教学视频" onMore={() => lessons.length && openList()} />
        {(lessons.length > 0 || !isAsked) && (
          <Chips options={tabs} value={tab} onChange={chosen => void this._getData(chosen)} style={{marginBottom: 6}} />
        )}
        <LessonStrip
          key={tab}
          lessons={lessons}
          isWaiting={!isAsked}
          none={hasFailed ? LOAD_FAILED : '暂无更多教学'}
          onMore={openList}
          isHome="1"
        />
      </>
    );
  }
}
/**
 * forwardRef hands the class instance to the parent's ref, which needs it to call _getData.
 */
export const HomeTeachingVideos = connect(fromStore, null, null, {forwardRef: true})(TeachingVideos);
export type HomeTeachingVideos = TeachingVideos;
