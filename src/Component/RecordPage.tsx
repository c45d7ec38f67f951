import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import type {Answer} from '../api/ask';
import {AppIsLogin} from '../globals';
import {EventName_LoginStatusListener, EventName_PaidLate, EventName_ReceivePush} from '../host/events';
import {toast} from '../host/toast';
import {CachedRecord} from './CachedRecord';
import {FormFrame} from './forms/FormFrame';
import {FailedArea, LoadStateView} from './LoadStateView';
import {NetworkWarningBar} from './NetworkWarningBar';
import Page from './Page';

/** Whether a link is about one of the records with these ids: `order_id=741` in both. */
export function namesOne(url = '', names: object): boolean {
  const ids = new Set(url.match(/[^=?&#]+(?=&|#|$)/g));
  return Object.entries(names).some(([name, value]) => /(id|sn)$/i.test(name) && value && ids.has(String(value)));
}

/**
 * A screen around one record, to look at or to change. The stored record shows at once and the server's takes its place;
 * loading, failure, offline and pull-down are settled here.
 */
export abstract class RecordPage<P extends object, Rec extends object, S = object> extends Page<P, S> {
  protected title = '';
  /** What the record is kept under on the phone, besides the member; '' for one that is never shown stale. */
  protected storedAs = '';
  /** The record scrolls as a whole; without it what `draw` gives fills the screen and scrolls by itself. */
  protected scrolls = true;
  protected contentStyle: StyleProp<ViewStyle>;
  /**
   * What is said when the record can't be read. With `closes` a screen without a record closes after so many seconds; else it
   * offers to try again.
   */
  protected unread: {says?: string; closes?: number} = {};
  private pulled = false;

  /** The record and what the member has changed in it. */
  protected readonly record = this.createRecord();
  private createRecord() {
    const storedAs = () => this.storedAs;
    return new CachedRecord<Rec>({
      get key() {
        return storedAs();
      },
      load: () => this.load(),
      onChange: () => this.gone || this.forceUpdate(),
    });
  }

  protected abstract load(): Promise<Answer<Rec>>;
  protected abstract draw(record: Rec): ReactNode;
  /** Stays below the record. */
  protected foot(_record: Rec): ReactNode {
    return null;
  }
  /** In place of the bar with the title. */
  protected head(_record: Rec | null): ReactNode {
    return undefined;
  }
  /** Says that the phone is offline; `NetworkWarningTip` where the head lies over the record. */
  protected offline(): ReactNode {
    return <NetworkWarningBar netWorkChange={this.reload} />;
  }
  /** After each answer that counted. */
  protected loaded(_record: Rec): void {}
  /** The record that shows already stays. */
  protected failed(msg: string, _isUnanswered?: boolean): void {
    const {says = '数据获取失败', closes} = this.unread;
    if (this.shown || closes !== undefined) toast(msg || says);
    if (closes !== undefined && !this.record.loaded) this.close(closes);
  }

  private get shown(): Rec | null {
    const {value} = this.record;
    return typeof value === 'object' && !(Array.isArray(value) && !value.length) ? value : null;
  }

  componentDidMount(): void {
    this.atEnd(this.record.stop);
    this.listen(EventName_LoginStatusListener, this.reload);
    this.listen(EventName_PaidLate, this.reload);
    this.listen(EventName_ReceivePush, (push?: {url?: string}) => this.pushed(push));
    void this.answered(this.record.open());
  }

  /** By what a push message names the record. */
  protected names(): object {
    return this.params;
  }
  protected isNamed = (push?: {url?: string}): boolean => namesOne(push?.url, this.names());
  protected pushed(push?: {url?: string}): void {
    if (this.isNamed(push)) void this.reload();
  }

  /** False when it failed. */
  reload = async (): Promise<boolean> => {
    await this.answered(this.record.reload());
    return this.record.failure === null;
  };
  private async answered(asked: Promise<Answer<Rec> | undefined>) {
    const answer = await asked;
    if (!answer || this.gone) return;
    this.pulled = false;
    this.forceUpdate();
    // A screen that is about to close may have deleted its record. Whoever was refused as a visitor is offered the login in
    // place of the record, also where the screen else closes.
    if (!answer.ok && !this.closing && (AppIsLogin || this.shown || answer.silent)) {
      this.failed(answer.msg, answer.silent);
      if (this.closing) this.forceUpdate();
    }
    if (answer.ok && this.shown) this.loaded(this.shown);
  }
  private pull = () => {
    this.pulled = true;
    void this.reload();
  };

  /** Ask before a changed record is sent: one that never came must not be saved over. */
  protected canSave(): boolean {
    if (!this.record.loaded) toast(this.record.loading ? '数据加载中，请稍候' : '数据获取失败，请下拉刷新');
    return this.record.loaded;
  }

  protected holdsWork(): boolean {
    return super.holdsWork() || this.record.holdsWork;
  }

  render(): ReactNode {
    const {shown} = this;
    const {loading, failure} = this.record;
    return (
      <FormFrame
        ref={this.form}
        title={this.title}
        head={this.head(shown)}
        foot={shown && this.foot(shown)}
        scrolls={this.scrolls}
        contentStyle={this.contentStyle}
        refreshing={this.pulled}
        onRefresh={this.pull}
        {...this.waysBack}
        above={!!shown && this.offline()}
      >
        {shown ? (
          this.draw(shown)
        ) : loading ? (
          <LoadStateView isLoading />
        ) : this.closing ? null : (
          <FailedArea words={failure ?? '暂无数据'} retry={this.reload} />
        )}
      </FormFrame>
    );
  }
}
