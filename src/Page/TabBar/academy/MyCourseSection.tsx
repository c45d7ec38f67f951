/*
 * Shows the first lessons of a list in a home section, beside a link to upload one. A base class
 * loads and draws, while the two exported classes differ just in their default title, path and
 * parameters. `_getData` fills the list, `_clearData` empties it, and `render` chooses between
 * cards, a loading placeholder and the empty view from `list` and `isLoading`.
 */
import {Upload} from 'lucide-react-native';
import {StyleSheet, Text} from 'react-native';
import {ask} from '../../../api/ask';
import {EmptyDataView, emptyType} from '../../../Component/EmptyDataView';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {Event_ToMainPage, emit} from '../../../host/events';
import {haveLimit, PushToPage} from '../../../navigation';
import {center, flexRow, fs_12, gap_4, hyStyleColor} from '../../../style';
import {CardStrip, CardStripRoom} from '../cards/CardStrip';
import {HomeSection} from '../home/HomeSection';
import {listOf} from '../home/records';
import {AcademyLessonCard, LESSON_CARD} from './AcademyLessonCard';
import type {LessonRecord} from './records';

/**
 * Used twice: as the number that the subclasses ask for, and as the cut in `_getData`, which holds
 * even if the server sends more.
 */
const SHOWN = 6;
/**
 * Placeholder and empty view share this height, so the section does not jump when a load ends
 * without lessons.
 */
const HEIGHT = 196;

interface Props {
  title: string;
  path: string;
  params: object;
}
interface State {
  list: LessonRecord[];
  isLoading: boolean;
}

/** The lessons that the member runs; all of them stand in the second main tab. */
class MyCourseSection extends Living<Props, State> {
  state: State = {list: [], isLoading: false};

  _getData = async () => {
    const {path, params} = this.props;
    this.setState({isLoading: true});
    // `params` is spread after `page`, so a page given there would win over the 1.
    const {ok, data} = await this.latest(
      'list',
      ask<{list?: LessonRecord[]; data?: LessonRecord[]}>(path, {page: 1, ...params}, {kind: 'academy'}),
    );
    // The lessons may come under `list` or `data`; `??` moves on to `data` when `list` is null or
    // undefined, not when it is empty. A failed request keeps the lessons shown so far, and the
    // updater form takes those from the state at that moment, not from before the wait.
    this.setState(({list}) => ({isLoading: false, list: ok ? listOf(data?.list ?? data?.data).slice(0, SHOWN) : list}));
  };
  /**
   * Leaves `isLoading` alone, so clearing during a load shows the placeholder and not the empty
   * view.
   */
  _clearData = () => this.setState({list: []});

  render() {
    // Lessons come before loading in the choice below: a reload keeps the old cards on screen
    // until the answer is there.
    const {list, isLoading} = this.state;
    return (
      <HomeSection
        title={this.props.title}
        mark={
          haveLimit('hy_lession_manage') && (
            <Touch
              label="上传课程"
              hitSlop={8}
              onPress={() => PushToPage('ZurIvLessonUpLoadPage')}
              style={[flexRow, center, gap_4, styles.upload]}
            >
              <Upload size={12} color={hyStyleColor} />
              <Text style={[fs_12, {color: hyStyleColor}]}>去上传</Text>
            </Touch>
          )
        }
        onMore={list.length ? () => emit(Event_ToMainPage, {index: 1}) : undefined}
      >
        {list.length > 0 ? (
          <CardStrip>
            {list.map((lesson, index) => (
              <AcademyLessonCard key={index} data={lesson} />
            ))}
          </CardStrip>
        ) : isLoading ? (
          <CardStripRoom width={LESSON_CARD} height={HEIGHT} />
        ) : (
          <EmptyDataView
            type={emptyType.LESSION}
            promptText="还没有课程，上传后学员就能看到"
            hideBtn
            style={{height: HEIGHT}}
            emptySourceStyle={{width: 150, height: 108}}
          />
        )}
      </HomeSection>
    );
  }
}

/** A florist's own lessons. */
export class HyMyCourseSection extends MyCourseSection {
  /**
   * Default props are not merged deeply: a caller who passes `params` replaces this whole object,
   * the limit included.
   */
  static defaultProps = {title: '我的课程', path: 'hy_lession_getUserLession', params: {limit: SHOWN, is_myself: 1}};
}
/** An organisation's lessons. */
export class OrgCourseSection extends MyCourseSection {
  static defaultProps = {
    title: '机构课程',
    path: 'hy_org_recruit_org_lession_collection',
    params: {size: SHOWN, type: 1},
  };
}

const styles = StyleSheet.create({
  upload: {height: 24, paddingHorizontal: 9, borderRadius: 12, borderWidth: 1, borderColor: hyStyleColor},
});
