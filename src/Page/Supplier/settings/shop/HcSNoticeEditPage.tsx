import {Text, View} from 'react-native';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {CountedText, FormPage} from '../../../../Component/forms';
import {toast} from '../../../../host/toast';
import {listArrival} from '../../../../services/Arrival';
import * as s from '../../../../style';
import type {SettingsRoutes} from '../routes';

const titles: Record<string, string> = {add: '创建公告', edit: '修改公告'};
const MOST = 500;

/** A notice to write, to change or just to read. */
export default class HcSNoticeEditPage extends FormPage<SettingsRoutes['HcSNoticeEditPage'], {notice_content: string}> {
  private item = this.given('item') ?? {};
  private notice_id = this.item.notice_id ?? '';
  state = {notice_content: (this.notice_id && this.item.notice_content) || ''};
  private mark = String(this.params.mark ?? '');
  private isRead = !(this.mark in titles);
  protected title = titles[this.mark] ?? '查看详情';
  private arrival = listArrival('hcs_notice_getNoticeList', {page: 1, size: 200});

  protected fields() {
    const {notice_content} = this.state;
    return (
      <View style={s.card}>
        {this.isRead ? (
          <Text selectable style={[s.fs_15, s.c_3, {lineHeight: 23}]}>
            {notice_content}
          </Text>
        ) : (
          <CountedText
            max={MOST}
            height={187}
            placeholder="请在这里修改您的公告内容..."
            submitBehavior="blurAndSubmit"
            value={notice_content}
            onChange={text => this.set('notice_content')(text.slice(0, MOST))}
          />
        )}
      </View>
    );
  }

  protected send = () => {
    const {notice_content} = this.state;
    if (!notice_content) return toast('请输入公告内容');
    void this.write({
      path: this.mark === 'add' ? 'hcs_notice_addNotice' : 'hcs_notice_editNotice',
      params: () => this.arrival.send({notice_id: this.notice_id, notice_content}),
      fails: '操作失败',
      made: this.mark === 'add' ? this.arrival.made : this.arrival.saved,
      done: () => this.finish(),
    });
  };
  protected foot() {
    if (this.isRead) return null;
    return (
      <BottomActionBar
        data={[
          {name: '返回', callback: this.leaves},
          {name: this.mark === 'add' ? '创建' : '确认修改', callback: this.send},
        ]}
      />
    );
  }
}
