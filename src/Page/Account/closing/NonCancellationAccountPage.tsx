import {ChevronRight, CircleCheck, TriangleAlert} from 'lucide-react-native';
import {ask} from '../../../api/ask';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {EventName_MemberChangedSomething, emit, reload_CanCellation_Page} from '../../../host/events';
import * as s from '../../../style';
import {isOff, isOn} from '../../../util';
import {type CancelCheckResult, type Check, checks, waysOut} from './obstacles';
import {ClosingFact, ClosingHead} from './parts';

const ORDERS = '您还有未完结的订单，请完结后再操作。';
/** What stands in the way; each row is about one check, or about two that are settled in the same place. */
const rows: {checks: Check[]; title: string; text: string}[] = [
  {checks: ['member_balance'], title: 'Zinquo余额财产结清', text: '您还有未提现的余额或保证金，请提现后再操作。'},
  {checks: ['zinquo_order'], title: 'Zinquo交易订单需完结', text: ORDERS},
  {checks: ['huacai_order', 'hczg_order'], title: 'Zinquo商城订单需完结', text: ORDERS},
  {checks: ['zuriv_order'], title: 'Zinquo学院权益未到期', text: '您还有会员权益未到期，是否自动放弃。'},
  {checks: ['invoice_status'], title: 'Zinquo订单发票需完结', text: '您还有未完结的订单发票，请完结后再操作。'},
];

/** What must be settled before the account can end, each with its way out. */
export default class NonCancellationAccountPage extends RecordPage<object, CancelCheckResult> {
  protected title = '注销账号';
  protected storedAs = 'check_member_cancel';
  protected load = () => ask('member_cancel/check_member_cancel');
  /** Any push message may be about something that was in the way. */
  protected isNamed = () => true;
  protected failed(msg: string) {
    super.failed(msg || '获取失败');
  }

  componentDidMount() {
    // Other screens may have settled something meanwhile.
    this.listen(EventName_MemberChangedSomething, this.reload);
  }

  private open = async (check: Check) => {
    if (check !== 'zuriv_order') return waysOut[check](() => void this.reload());
    const contentText = '您所购买的课程/会员权益还未到期，是否主动放弃？';
    // Keeping them is the answer that stands out; the back key gives nothing up either.
    const keeps = await this.dialog(CommonAlertModal, {title: '提示', contentText, cancelText: '是', okText: '否'});
    if (keeps !== false) return;
    this.after(1, () => emit(reload_CanCellation_Page));
    this.close(1);
  };

  protected draw(data: CancelCheckResult) {
    if (checks.every(check => isOn(data[check])))
      return (
        <ClosingHead Icon={CircleCheck} color="#2FB344" title="所有事项已完结" text="请返回上一页，重新申请注销" />
      );
    return (
      <>
        <ClosingHead Icon={TriangleAlert} title="注销无法完成" text="由于以下原因，暂时无法完成注销账号" />
        {rows
          .filter(({checks}) => checks.some(check => isOff(data[check])))
          .map(({checks, title, text}) => (
            <Touch
              key={title}
              onPress={() => void this.open(checks[0]!)}
              style={[s.card, s.flexRow, s.aCenter, s.gap_8]}
            >
              <ClosingFact title={title} text={text} />
              <ChevronRight size={16} color={s.color9} />
            </Touch>
          ))}
      </>
    );
  }
}
