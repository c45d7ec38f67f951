/*
 * Holds one notice in a form whose `mark` decides what can be done: 'add' makes a new one, 'edit'
 * changes the given one, and any other value shows the text without buttons. The parameters are
 * read once, when the page is made, and `send` later picks its path by the same mark.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {CountedText, FormPage} from '../../../../Component/forms';
import {toast} from '../../../../host/toast';
import {added} from '../../../../services/proof';
import * as s from '../../../../style';
import {entryOf} from '../../../../util';
import type {SettingsRoutes} from '../routes';

/**
 * Also the list of marks that may write: one without a title here makes the page read-only.
 */
const titles: Record<string, string> = {add: '创建公告', edit: '修改公告'};
/**
 * The field's handler cuts the text itself as well, so 600 pasted characters become the first 500.
 */
const MOST = 500;

/** A notice to write, to change or just to read. */
export default class HcSNoticeEditPage extends FormPage<SettingsRoutes['HcSNoticeEditPage'], {notice_content: string}> {
  /**
   * The order of these fields matters, for they are set from top to bottom: `notice_id` reads
   * `item`, the state reads both, and `isRead` and `title` read `mark`.
   */
  private item = this.given('item') ?? {};
  private notice_id = this.item.notice_id ?? '';
  state = {notice_content: (this.notice_id && this.item.notice_content) || ''};
  private mark = String(this.params.mark ?? '');
  private isRead = !entryOf(titles, this.mark);
  protected title = entryOf(titles, this.mark) ?? '查看详情';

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
    const notice = {notice_id: this.notice_id, notice_content};
    // A new notice has no id yet, so it is recognised in the list by its trimmed text. An edit
    // sends its id and needs no such search.
    void this.write({
      path: this.mark === 'add' ? 'hcs_notice_addNotice' : 'hcs_notice_editNotice',
      ...(this.mark === 'add'
        ? added(notice, {
            list: () => ask('hcs_notice_getNoticeList', {page: 1, size: 200}),
            rows: ({list}) => list,
            id: ({notice_id}) => notice_id,
            is: row => row.notice_content === notice_content.trim(),
          })
        : {params: notice}),
      fails: '操作失败',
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
