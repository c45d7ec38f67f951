/*
 * Shows a wholesaler's credit score with its grade, the fixed texts and tables of `creditRules`,
 * and the records of points taken or given. Score and records come from two separate requests
 * started on mounting, so one can fail while the other is shown; the retry link repeats both. The
 * state keeps the two answers and which records are unfolded, and everything else is worked out
 * while drawing.
 */
import {ChevronDown, ChevronUp, CircleHelp} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {RetryLink} from '../../../../Component/RetryLink';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {figureIn, isOn, recordsIn} from '../../../../util';
import type {HcSCreditScoreRecord} from '../records';
import {creditGrade, creditTexts, deductions, grades} from './creditRules';

/**
 * `supplier` has three stages: undefined until the first answer, `null` when that failed, and an
 * object once it was read. Only `null` brings up the retry link.
 */
interface State {
  /** `null`: it could not be read. */
  supplier?: null | {credit_score?: string | number};
  /**
   * While it is empty the whole section of records is left out, heading included.
   */
  list: HcSCreditScoreRecord[];
  /** Places of the records that are unfolded. */
  launched: number[];
}

/**
 * The `!!` matters: with a plain `text &&` an empty string would itself become a child of the
 * `View`, and React Native allows strings only inside `Text`.
 */
const Part = ({title, text, children}: {title: string; text?: string; children?: ReactNode}) => (
  <View style={[s.card, s.gap_8]}>
    <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
      {title}
    </Text>
    {!!text && <Text style={[s.fs_13, s.c_6, {lineHeight: 21}]}>{text}</Text>}
    {children}
  </View>
);
/** Columns as wide as `widths` says. */
const Table = ({head, rows, widths}: {head: string[]; rows: string[][]; widths: number[]}) => (
  <View style={styles.table}>
    {[head, ...rows].map((row, at) => (
      <View key={at} style={[s.flexRow, at > 0 ? s.br_t : {backgroundColor: '#F2F9F5'}]}>
        {row.map((cell, column) => (
          <Text
            key={column}
            style={[s.fs_12, s.ta_c, at ? s.c_6 : [s.fw_m, s.c_3], styles.cell, {flex: widths[column]}]}
          >
            {cell}
          </Text>
        ))}
      </View>
    ))}
  </View>
);

/** A wholesaler's credit: the score, what it does, and where points went. */
export default class HcSCreditScorePage extends Page<object, State> {
  state: State = {list: [], launched: []};

  componentDidMount() {
    this.load();
  }
  private load = () => {
    void this.loadScore();
    void this.loadRecords();
  };
  private async loadScore() {
    const {ok, data} = await this.latest('score', ask('hc_supplier_api_creditScoreFollow'));
    // The default turns undefined into `null`, so a failed first load shows the retry link, while
    // a failed reload keeps the score that is already there. A good answer without a supplier
    // becomes `{}`: it was read, so there is no retry link, but no grade either.
    this.setState(({supplier = null}) => ({supplier: ok ? (data?.supplier ?? {}) : supplier}));
  }
  /**
   * There is no paging here: the first 20 records are all that the screen asks for.
   */
  private async loadRecords() {
    const {ok, data} = await this.latest('records', ask('hc_supplier_api_getCreditScoreList', {page: 1, limit: 20}));
    // A failure leaves the list as it is, so records shown before a retry do not vanish.
    if (ok) this.setState({list: recordsIn(data?.list)});
  }

  private explain = () => void this.tell({title: '信誉分说明', text: creditTexts.explanation, align: 'left'});
  /**
   * Folds or unfolds one record: with [0, 2] a tap on 2 gives [0], and a tap on 1 then gives [0,
   * 1]. The updater starts from the newest state, so quick taps do not undo one another. The
   * numbers are positions in `list` and hold only as long as its order does.
   */
  private launch = (at: number) =>
    this.setState(({launched}) => ({
      launched: launched.includes(at) ? launched.filter(other => other !== at) : [...launched, at],
    }));

  /**
   * An arrow function, because `render` hands it to `map` without its object and it still needs
   * `this`.
   */
  private drawRecord = (record: HcSCreditScoreRecord, at: number) => {
    const isOpen = this.state.launched.includes(at);
    // The capital letter is needed: JSX takes a lower-case tag for a built-in element and not for
    // this variable.
    const Arrow = isOpen ? ChevronUp : ChevronDown;
    // Decides both sign and colour; whatever `isOn` does not accept is shown as a gain with '+'.
    const isLoss = isOn(record.op_type);
    return (
      <View key={at} style={[styles.record, at > 0 && s.br_t]}>
        <View style={[s.flexRow, s.between]}>
          <View style={[s.flex1, s.gap_4]}>
            <Text style={[s.fs_14, s.c_3]}>{record.reduction_type}</Text>
            <Text style={[s.fs_12, s.c_6]}>{record.add_time}</Text>
          </View>
          <View style={{alignItems: 'flex-end'}}>
            <Text style={[s.fs_16, s.fw_b, isLoss ? {color: '#E0393C'} : this.theme.c_t]}>
              {isLoss ? '-' : '+'} {record.op_score}
            </Text>
            <Touch quick hitSlop={10} onPress={() => this.launch(at)} style={[s.flexRow, s.aCenter, s.gap_4]}>
              <Text style={[s.fs_12, s.c_9]}>{isOpen ? '收起' : '更多'}</Text>
              <Arrow size={13} color={s.color9} />
            </Touch>
          </View>
        </View>
        {isOpen && (
          <>
            <Text style={[s.fs_12, s.c_6]}>违规订单号：{record.order_sn}</Text>
            <Text style={[s.fs_12, s.c_6]}>处罚时间：{record.add_time}</Text>
          </>
        )}
      </View>
    );
  };

  /**
   * The grade is drawn only when a score was really sent, since `Number(undefined)` is NaN and
   * fits no grade. The rules below do not depend on either request and are there from the first
   * drawing.
   */
  render() {
    const {supplier, list} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="信誉分" />
        <ScrollView contentContainerStyle={[s.p_12, s.gap_12]}>
          <View style={[s.card, s.aCenter, s.gap_4]}>
            <Touch onPress={this.explain} style={[s.flexRow, s.aCenter, s.minH, s.gap_4]}>
              <Text style={[s.fs_14, s.c_6]}>当前信誉分</Text>
              <CircleHelp size={14} color={s.color9} />
            </Touch>
            <Text style={[styles.score, this.theme.c_t]}>
              {figureIn(supplier, ({credit_score = '--'}) => credit_score)}
            </Text>
            {supplier === null && <RetryLink retry={this.load} />}
            {supplier?.credit_score !== undefined && (
              <Text style={[s.fs_14, s.c_3]}>评级：{creditGrade(Number(supplier.credit_score))}</Text>
            )}
          </View>
          <Part title="信誉分的作用" text={creditTexts.effect} />
          <Part title="扣分规则" text={creditTexts.rule}>
            <Table head={['违规情形', '违规程度', '扣分']} rows={deductions} widths={[3, 2, 1.4]} />
          </Part>
          <Part title="信誉分等级" text={creditTexts.grade}>
            <Table head={['信誉分', '影响', '周期']} rows={grades} widths={[1.4, 4, 1]} />
          </Part>
          <Part title="信誉分恢复" text={creditTexts.recovery} />
          {list.length > 0 && <Part title="信誉分记录">{list.map(this.drawRecord)}</Part>}
        </ScrollView>
      </View>
    );
  }
}

/**
 * In `table`, `overflow: 'hidden'` cuts the coloured head row to the rounded corners.
 */
const styles = StyleSheet.create({
  score: {fontSize: 44, fontWeight: '700'},
  table: {...s.border, borderRadius: 6, overflow: 'hidden'},
  cell: {lineHeight: 18, paddingVertical: 8, paddingHorizontal: 4},
  record: {paddingVertical: 10, gap: 6},
});
