/*
 * Loads and shows the first few lessons that a florist or an organisation runs. The base class
 * keeps the state and draws the section, while each subclass supplies a title and a load that
 * turns its own endpoint's answer into a list. _getData and _clearData are not called in here; the
 * owner of the section drives them.
 */
import {Upload} from 'lucide-react-native';
import {ask} from '../../../../api/ask';
import {Living} from '../../../../Component/Living';
import {LOAD_FAILED} from '../../../../Component/LoadStateView';
import {Event_ToMainPage, emit} from '../../../../host/events';
import type {HyLessonItem} from '../../../../model/academy';
import {haveLimit, PushToPage} from '../../../../navigation';
import {recordsIn} from '../../../../util';
import {HomeSection} from '../HomeSection';
import {LessonStrip} from './LessonStrip';
import {AddButton} from './SectionTitle';

/**
 * Used both as the page size asked for and as the cut on the answer, so a longer answer still
 * shows six.
 */
const SHOWN = 6;

interface State {
  list: HyLessonItem[];
  isLoading: boolean;
  isFailed: boolean;
}

/** The lessons that the member runs; all of them stand in the second main tab. */
abstract class MyCourseSection extends Living<object, State> {
  /**
   * isFailed is seen by the user just while the list is empty, as LessonStrip prefers lessons to
   * its text.
   */
  state: State = {list: [], isLoading: false, isFailed: false};
  protected abstract title: string;
  /** The newest of them; undefined after a failure. */
  protected abstract load(): Promise<HyLessonItem[] | undefined>;

  _getData = async () => {
    this.setState({isLoading: true});
    // An empty array is a good answer without lessons; undefined means failure. The two must stay
    // apart, since they lead to different texts.
    const list = await this.latest('list', this.load());
    this.setState({isLoading: false, isFailed: !list});
    // Skipped after a failure, so the lessons loaded before stay on screen.
    if (list) this.setState({list: recordsIn(list).slice(0, SHOWN)});
  };
  /**
   * Leaves isLoading as it is, so a request under way keeps the waiting room open.
   */
  _clearData = () => this.setState({list: [], isFailed: false});

  render() {
    const {list, isLoading, isFailed} = this.state;
    const upload = () => PushToPage('ZurIvLessonUpLoadPage');
    return (
      <HomeSection
        title={this.title}
        mark={
          haveLimit('hy_lession_manage') && <AddButton Icon={Upload} text="去上传" label="上传课程" onPress={upload} />
        }
        onMore={list.length ? () => emit(Event_ToMainPage, {index: 1}) : undefined}
      >
        <LessonStrip
          lessons={list}
          isWaiting={isLoading}
          none={isFailed ? LOAD_FAILED : '还没有课程，上传后学员就能看到'}
        />
      </HomeSection>
    );
  }
}

/** A florist's own lessons. */
export class HyMyCourseSection extends MyCourseSection {
  title = '我的课程';
  protected async load() {
    // A good answer without a list becomes an empty array, so it isn't taken for a failure.
    const {ok, data} = await ask('hy_lession_getUserLession', {page: 1, limit: SHOWN, is_myself: 1});
    return ok ? (data?.list ?? []) : undefined;
  }
}
/** An organisation's lessons. */
export class OrgCourseSection extends MyCourseSection {
  title = '机构课程';
  protected async load() {
    // This endpoint calls the page size size and nests its list under data, unlike the florist's,
    // with limit and list.
    const {ok, data} = await ask('hy_org_recruit_org_lession_collection', {page: 1, size: SHOWN, type: 1});
    return ok ? (data?.data ?? []) : undefined;
  }
}
