import {createRef} from 'react';
import {Text} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {AutoInvoiceStatus, YEARLY_INVOICES} from '../../../model/invoice';
import {TEXT_INVOICE_HELPER} from '../../../model/names';
import type {Question} from '../../../services/appDialog';
import {store} from '../../../store';
import * as s from '../../../style';
import {groupedNumber, isOn} from '../../../util';
import {AutoInvoiceAuthModal} from './AutoInvoiceAuthModal';
import {AutoInvoiceLoginModal} from './AutoInvoiceLoginModal';
import {NoBuyServiceModal} from './NoBuyServiceModal';
import {orderAssistant, showYearlyFigures, verifyAssistant} from './pages';

/** Invoices of this year, and when the assistant works again once there are too many. */
export interface YearInvoice {
  count?: number | string;
  date?: string;
}
export interface TaxLogin {
  is_login?: string;
  is_face?: string;
}

/** From the lowest of these counts on, the shop is told how near the yearly limit is. */
const marks = [11990, 11950, 11900];
const red = (text: string) => <Text style={s.c_t}>{text}</Text>;

const limitText = ({count, date = ''}: YearInvoice) => {
  const most = red(groupedNumber(YEARLY_INVOICES));
  if (Number(count) >= YEARLY_INVOICES)
    return (
      <Text>
        系统本年度开票数量已达到最大限额{most}张，{red(TEXT_INVOICE_HELPER)}已自动{red('停用')}，{date}可恢复启用。
      </Text>
    );
  const passed = marks.find(mark => Number(count) > mark);
  return (
    <Text>
      系统本年度开票数量已超{red(passed ? groupedNumber(passed) : '')}张，一旦达到年度最大限额{most}张，
      {TEXT_INVOICE_HELPER}
      将自动停用。
    </Text>
  );
};

/** Checks whether the assistant can serve the shop before anything is asked of it, and says what is missing if not. */
export class AssistantGate extends Acting {
  private offer = createRef<NoBuyServiceModal>();
  private login = createRef<AutoInvoiceLoginModal>();

  private lead = async (question: Question, go: () => void) => {
    if (await this.confirm(question)) go();
  };
  private logIn = () => this.after(0.3, () => this.login.current?._show(store.getState().zqData.autoInvoiceAccount));

  private expired = () =>
    this.lead({text: `${TEXT_INVOICE_HELPER}已到期，立即续购？`, ok: '立即续购'}, () => orderAssistant());
  private unverified = () =>
    this.lead(
      {
        title: '认证失效',
        text: (
          <Text>
            {TEXT_INVOICE_HELPER}认证已失效，重新开始认证？{'\n'}
            {red(`认证成功，才能正常使用${TEXT_INVOICE_HELPER}。`)}
          </Text>
        ),
        ok: '重新认证',
        cancel: '暂不认证',
      },
      () => verifyAssistant(),
    );
  private loggedOut = () =>
    this.lead(
      {text: '电子税务局登录信息失效，需重新登录后才能正常使用', ok: '重新登录', cancel: '暂不登录'},
      this.logIn,
    );

  /** Runs the action when the assistant is ready. */
  pass = (action: () => void): void => {
    const ways: Record<number, () => unknown> = {
      0: () => this.offer.current?._show(() => orderAssistant()),
      [AutoInvoiceStatus.NotPermission]: () => this.dialog(AutoInvoiceAuthModal, {done: 0}),
      [AutoInvoiceStatus.NotAuth]: () => this.dialog(AutoInvoiceAuthModal, {done: 1}),
      [AutoInvoiceStatus.AuthSuccess]: action,
      [AutoInvoiceStatus.Expired]: this.expired,
      [AutoInvoiceStatus.AuthInvalid]: this.unverified,
      [AutoInvoiceStatus.LoginInvalid]: this.loggedOut,
    };
    const way = ways[store.getState().zqData.autoInvoiceStatus];
    if (way) way();
    else void this.tell(`${TEXT_INVOICE_HELPER}已停止服务，请手动开票或联系在线客服`);
  };

  /** The shop's login at the tax office has expired, or its face check: asks for the one that is missing. */
  refuse = ({is_login, is_face}: TaxLogin): void => {
    if (!isOn(is_login)) void this.loggedOut();
    else if (!isOn(is_face)) void this.unverified();
  };

  /** Runs the action unless the yearly limit is reached; shortly before it a warning comes first. */
  withinYear = async (year: YearInvoice, action: () => void): Promise<void> => {
    const count = Number(year.count) || 0;
    if (count <= marks.at(-1)!) return action();
    const alert = {contentText: limitText(year), okText: '立即查看', cancelText: '暂不查看'};
    const look = await this.dialog(CommonAlertModal, alert);
    if (look) showYearlyFigures();
    else if (look === false && count < YEARLY_INVOICES) action();
  };

  render() {
    return (
      <>
        <NoBuyServiceModal ref={this.offer} />
        <AutoInvoiceLoginModal ref={this.login} />
      </>
    );
  }
}
