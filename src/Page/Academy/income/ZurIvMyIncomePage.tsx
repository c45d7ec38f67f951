/*
 * Shows the balance to withdraw, the totals, the figures of a period, a week's trend and the first
 * rows of the income lists. The top record is read by the page itself; the figures and boxes each
 * read their own data when mounted. Every later reload, after a push, a change of role or a
 * withdrawal, starts with the top record and goes on to these parts through their refs.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {Section} from '../../../Component/Fact';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {isHyOrg} from '../../../globals';
import {EventName_ChangeHyIdentityListener} from '../../../host/events';
import {hy_static_oss_url} from '../../../host/settings';
import type {HyRecruitItem} from '../../../model/enrolment';
import {PushToPage} from '../../../navigation';
import {actingOrgId} from '../../../services/academy';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {IncomeRecord, LessonIncome, TopIncome} from './api';
import {HyIncomeTrendChart} from './HyIncomeTrendChart';
import {IncomeBox} from './IncomeBox';
import {ZurIvIncomeCourseItem, ZurIvIncomeDetailItem, ZurIvIncomeStudentItem} from './incomeRows';
import {PeriodFigures, yuanOf} from './PeriodFigures';

/** Boxes ask for twice as many rows as they show. */
const first = {page: 1, size: 10};

/** What a florist or an organisation earns at the academy, and the way to its money. */
export default class ZurIvMyIncomePage extends RecordPage<object, TopIncome> {
  protected title = '我的收益';
  protected contentStyle = {paddingBottom: 35};
  /**
   * These refs are null while their part is not drawn, as `classes` is for a florist.
   */
  private figures = createRef<PeriodFigures>();
  private lessons = createRef<IncomeBox<LessonIncome>>();
  private classes = createRef<IncomeBox<HyRecruitItem>>();
  private records = createRef<IncomeBox<IncomeRecord>>();

  /**
   * `PeriodFigures` listens for this event itself, but the boxes don't: they depend on this reload
   * to drop the rows of the former role.
   */
  componentDidMount() {
    // Each role, florist and organisation, has an income of its own.
    this.listen(EventName_ChangeHyIdentityListener, () => void this.reload());
  }

  /**
   * Asks for the acting organisation at each call and not once for the page, so that a reload
   * after a change of role brings the new role's income.
   */
  protected load = () => ask('hy_teacher_top_income', {org_id: actingOrgId()});
  /**
   * An empty message would leave the failure without words, so a general one takes its place.
   */
  protected failed(msg: string, isUnanswered?: boolean) {
    super.failed(msg || '数据加载失败', isUnanswered);
  }
  /**
   * Keeps the parts in step with the top record. The trend is not among them, since its days come
   * within that record. `?.` passes over a part that isn't drawn.
   */
  protected loaded() {
    for (const part of [this.figures, this.lessons, this.classes, this.records]) void part.current?._getData();
  }

  /** Whatever was sold, the figures have changed. */
  protected pushed() {
    // What the push says is not looked at; one reload is enough, as `loaded` passes it on to the
    // parts.
    void this.reload();
  }

  /**
   * The withdrawal page gets a callback, as the balance shown here is out of date once money has
   * been taken out.
   */
  private withdraw = () => PushToPage('FinacialWithdrawPage', {callback: () => void this.reload()});

  /**
   * An amount that is missing or empty is shown as 0.00. The box of classes needs both the
   * organisation's role and an organisation id above 0: '501' passes, while 0 or a text that is no
   * number does not, as `Number` then gives 0 or NaN.
   */
  protected draw({cashable_income, yestoday_income, historical_return, seven_days_data}: TopIncome) {
    return (
      <>
        <View style={styles.top}>
          <PlaceholderImage url={`${hy_static_oss_url}my_income_top_bg.png`} style={s.fill} />
          <Text style={[s.fs_13, s.c_w]}>可提现（元）</Text>
          <View style={[s.flexRow, s.aCenter, s.between, s.gap_12]}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
              ￥{cashable_income || '0.00'}
            </Text>
            <Button small look="line" text="提现" onPress={this.withdraw} />
          </View>
          <View style={[s.flexRow, s.mt_12]}>
            {(
              [
                ['昨日收益（元）', yestoday_income],
                ['累计总收益（元）', historical_return],
              ] as const
            ).map(([title, value], at) => (
              <View key={title} style={[s.flex1, s.gap_4, at > 0 && styles.divided]}>
                <Text style={[s.fs_12, s.c_w]}>{title}</Text>
                <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_17, s.fw_m, s.c_w]}>
                  ￥{value || '0.00'}
                </Text>
              </View>
            ))}
          </View>
        </View>
        <Section>
          <PeriodFigures
            ref={this.figures}
            figures={({all_amount, all_people, all_lession}) => [
              ['合计收益', yuanOf(all_amount), s.colorTheme],
              ['付费人数', `${all_people || 0}人`],
              ['收益课程', `${all_lession || 0}门`],
            ]}
          />
        </Section>
        <Section title="近7日收益趋势">
          <HyIncomeTrendChart days={recordsIn(seven_days_data)} />
        </Section>
        <IncomeBox<LessonIncome>
          ref={this.lessons}
          title="收益课程"
          load={() => ask('hy_teacher_income_lession', {...first, org_id: actingOrgId()})}
          renderRow={(row, index) => <ZurIvIncomeCourseItem displayRightPrice data={row} index={index} />}
          more={() => PushToPage('ZurIvMyIncomeCoursePage')}
          empty={{text: '暂无收益课程数据', button: '去发布课程', open: () => PushToPage('ZurIvLessonUpLoadPage')}}
        />
        {isHyOrg && Number(actingOrgId()) > 0 && (
          <IncomeBox<HyRecruitItem>
            ref={this.classes}
            title="收益招生"
            load={() => ask('hy_teacher_income_recruit', first)}
            renderRow={(row, index) => <ZurIvIncomeStudentItem data={row} index={index} />}
            more={() => PushToPage('ZurIvMyIncomeEnrollStudentPage')}
            empty={{
              text: '暂无收益招生数据',
              button: '去发布招生',
              // Offered to organisations only, because the whole box is.
              open: () => PushToPage('ZurIvPublishEnrollmentPage'),
            }}
          />
        )}
        <IncomeBox<IncomeRecord>
          ref={this.records}
          title="收益明细"
          load={() => ask('hy_teacher_income_record', {...first, org_id: actingOrgId()})}
          renderRow={(row, index) => <ZurIvIncomeDetailItem data={row} index={index} />}
          more={() => PushToPage('ZurIvMyIncomeDetailPage')}
          empty={{text: '暂无收益明细数据', button: '去分享课程', open: () => PushToPage('ZurIvLessonManagerPage')}}
        />
      </>
    );
  }
}

/**
 * `overflow` cuts the picture to the rounded corners, and the background colour shows wherever the
 * picture doesn't cover it. `flexShrink` lets a long amount give way to the button beside it; its
 * text then shrinks to stay on one line. `divided` draws the line between the two totals and is
 * given to the second alone.
 */
const styles = StyleSheet.create({
  top: {padding: 16, gap: 6, borderRadius: 10, overflow: 'hidden', backgroundColor: s.hyStyleColor},
  amount: {...s.c_w, flexShrink: 1, fontSize: 28, fontWeight: '700'},
  divided: {paddingLeft: 16, borderLeftWidth: 0.5, borderLeftColor: '#FFFFFF80'},
});
