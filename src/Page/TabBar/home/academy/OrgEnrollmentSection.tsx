/*
 * Lists the first few classes that an organisation enrols for, each with its stage and a countdown
 * to what comes next. _getData fetches the list and decides whether there is more to link to. A
 * row whose stage ends calls the same _getData, so the list renews itself while it is on screen.
 * Rows, waiting room and empty view exclude each other.
 */
import {SquarePen} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {EmptyDataView, emptyType} from '../../../../Component/EmptyDataView';
import {EndTimeCountdown} from '../../../../Component/EndTimeCountdown';
import {EnrolmentNow} from '../../../../Component/EnrolmentNow';
import {Living} from '../../../../Component/Living';
import {LOAD_FAILED} from '../../../../Component/LoadStateView';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import type {HyRecruitItem} from '../../../../model/enrolment';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {isThanCurrentTime, recordsIn} from '../../../../util';
import {HomeSection} from '../HomeSection';
import {openRecruit, RecruitPrice} from './RecruitRow';
import {AddButton} from './SectionTitle';

/**
 * Sets the page size, the cut on the answer and the height of the waiting room: 3 * 90 = 270.
 */
const SHOWN = 3;
const publish = () => PushToPage('ZurIvPublishEnrollmentPage');

/**
 * Fields of a class that hold a time; stages picks one of them by name.
 */
type Moment = 'apply_start_time' | 'apply_end_time' | 'recruit_start_time' | 'recruit_end_time';
/** What comes next in each stage of a class. */
const stages: Record<string, [next: Moment, text: string]> = {
  1: ['apply_start_time', '后开始报名'],
  2: ['apply_end_time', '后截止报名'],
  3: ['recruit_start_time', '后开课'],
  4: ['recruit_end_time', '后结课'],
};

interface RowProps {
  data: HyRecruitItem;
  /**
   * The first row has no line above it.
   */
  isFirst: boolean;
  /** Runs when the stage is over. */
  onEnd: () => void;
}
/**
 * EnrolmentNow passes the current stage and its word to the function below, so the row redraws
 * from those and not from a stage stored in the data.
 */
const EnrollmentRow = ({data, isFirst, onEnd}: RowProps) => (
  <EnrolmentNow data={data} onTurn={onEnd}>
    {({stage, word}) => {
      // A stage outside 1 to 4 leaves next and text undefined instead of failing, and the stage
      // label is then left out.
      const [next, text] = stages[stage] ?? [];
      // In stage 2 this is apply_end_time, and the row reads as a countdown followed by 后截止报名.
      // When the time doesn't pass isThanCurrentTime, the row shows apply_duration, or 已结课 if that
      // is null or undefined.
      const end = next && data[next];
      return (
        <Touch onPress={() => openRecruit(data)} style={[s.flexRow, s.gap_12, styles.row, !isFirst && s.br_t]}>
          <PlaceholderImage url={data.recruit_img} style={styles.picture} />
          <View style={[s.flex1, s.between]}>
            <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_3]}>
              {data.recruit_title ?? ''}
            </Text>
            <View style={[s.flexRow, s.flexWrap, s.aCenter, s.between, {columnGap: 8}]}>
              <View style={[s.flexRow, s.aCenter, s.gap_8]}>
                {!!next && <Text style={styles.stage}>{word}</Text>}
                <Text style={[s.fs_12, s.c_6]}>{Number(data.apply_num) || 0}人已报名</Text>
              </View>
              <RecruitPrice data={data} isShort />
            </View>
            <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
              {isThanCurrentTime(end) ? (
                <>
                  <EndTimeCountdown data={end} />
                  {text}
                </>
              ) : (
                (data.apply_duration ?? '已结课')
              )}
            </Text>
          </View>
        </Touch>
      );
    }}
  </EnrolmentNow>
);

interface State {
  list: HyRecruitItem[];
  /**
   * Whether the server counts more classes than are shown; the link to the full list depends on
   * it.
   */
  hasMore: boolean;
  isLoading: boolean;
  isFailed: boolean;
}

/** The classes that the organisation enrols for, the next ones first. */
export class OrgEnrollmentSection extends Living<object, State> {
  state: State = {list: [], hasMore: false, isLoading: false, isFailed: false};

  /**
   * An arrow field, so it keeps its this when handed to the rows as onEnd.
   */
  _getData = async () => {
    this.setState({isLoading: true});
    const {ok, data} = await this.latest(
      'list',
      ask('hy_org_recruit_org_recruit_list', {is_show: 1, page: 1, page_size: SHOWN}),
    );
    this.setState({isLoading: false, isFailed: !ok});
    // Classes loaded before stay on screen after a failure; the failure text shows just when there
    // are none.
    if (!ok) return;
    const list = recordsIn(data?.data).slice(0, SHOWN);
    // A total of 7 with three rows gives true, a total of 3 gives false. A missing total becomes
    // NaN, which is never greater, so no link appears.
    this.setState({list, hasMore: Number(data?.total) > list.length});
  };
  /**
   * Takes hasMore back with the list, so no count from the cleared data remains.
   */
  _clearData = () => this.setState({list: [], hasMore: false, isFailed: false});

  render() {
    // isLoading matters just while the list is empty: a reload with rows on screen leaves them in
    // place without a waiting room.
    const {list, hasMore, isLoading, isFailed} = this.state;
    return (
      <HomeSection
        title="我的招生"
        mark={<AddButton Icon={SquarePen} text="去发布" label="去发布招生" onPress={publish} />}
        onMore={list.length && hasMore ? () => PushToPage('ZurIvRecruitManagerPage') : undefined}
      >
        {list.map((recruit, index) => (
          <EnrollmentRow key={index} data={recruit} isFirst={!index} onEnd={this._getData} />
        ))}
        {!list.length && isLoading && <View style={styles.room} />}
        {!list.length && !isLoading && (
          <EmptyDataView
            type={emptyType.ENROLLMENT}
            promptText={isFailed ? LOAD_FAILED : '还没有招生，发布后学员就能报名'}
            hideBtn
            style={styles.empty}
            emptySourceStyle={{width: 150, height: 108}}
          />
        )}
      </HomeSection>
    );
  }
}

/**
 * The stage label's background is its text colour with 14 appended, an alpha of about 8%.
 */
const styles = StyleSheet.create({
  row: {paddingVertical: 10},
  picture: {width: 104, height: 70, borderRadius: 6, backgroundColor: '#F2F2F4'},
  stage: {
    fontSize: 11,
    lineHeight: 17,
    paddingHorizontal: 5,
    borderRadius: 3,
    color: s.hyStyleColor,
    backgroundColor: `${s.hyStyleColor}14`,
  },
  empty: {height: 180},
  room: {height: SHOWN * 90},
});
