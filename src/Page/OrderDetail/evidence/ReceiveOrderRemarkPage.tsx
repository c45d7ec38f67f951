/*
 * Lets either side of an order write a follow-up note with up to three pictures and shows the
 * earlier notes below the form. The list is read on mounting and again whenever the page is kept
 * fresh, independently of the text being typed. The same read also tells whether the releaser may
 * share a note with the shop. Sending checks the input, builds one note and writes it with a way
 * to recognise it in the list, so that a lost answer need not lead to a second copy.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Choice} from '../../../Component/Choice';
import {DividerLine} from '../../../Component/DividerLine';
import {Section} from '../../../Component/Fact';
import {CountedText, FormPage} from '../../../Component/forms';
import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import {RetryLink} from '../../../Component/RetryLink';
import {Timeline} from '../../../Component/Timeline';
import {added} from '../../../services/proof';
import * as s from '../../../style';
import {isOn, recordsIn, splice} from '../../../util';
import type {OrderNote} from '../api';

export interface ReceiveOrderRemarkParams {
  order_id?: string;
  /** '1' the shop that makes the order writes, '0' the releaser. */
  isReceive?: string;
  callback?: () => void;
}
interface State {
  text: string;
  imageList: Picture[];
  /** Whether the releaser can share his notes with the shop, and whether he wants to. */
  isShowReceive: boolean;
  /**
   * Counts only together with isShowReceive: the choice is hidden, and its value ignored, while
   * sharing is not offered.
   */
  is_synchronization: boolean;
  /** null when they could not be read. */
  notes?: OrderNote[] | null;
}
const MOST = 3;

/** What happens to an order on its way: a note with pictures, below it those that were written before. */
export default class ReceiveOrderRemarkPage extends FormPage<ReceiveOrderRemarkParams, State> {
  state: State = {text: '', imageList: [], isShowReceive: false, is_synchronization: false};
  protected title = '订单跟进';
  private grid = createRef<PictureGrid>();
  private isReceive = isOn(this.params.isReceive);

  /**
   * The first read is started here and keepFresh gets the same function, so later reads treat
   * success and failure in the same way.
   */
  componentDidMount() {
    void this._getData();
    // The other side may write at the same time.
    this.keepFresh(this._getData);
  }
  /**
   * Serves both the list on show and the search for a note whose answer was lost, so the two look
   * at the same rows.
   */
  private askNotes = () => ask('order_order_follow_list', {order_id: this.params.order_id});
  /**
   * The default in the failure branch replaces undefined but not a list. A failed first read
   * therefore gives null and a retry link, while a failed later read leaves the notes on show
   * untouched. A good answer without a list goes through recordsIn as well.
   */
  private _getData = async () => {
    const {ok, data} = await this.latest('notes', this.askNotes());
    if (ok) this.setState({notes: recordsIn(data?.list), isShowReceive: isOn(data?.is_show_receive)});
    else this.setState(({notes = null}) => ({notes}));
  };

  protected send = () => {
    const {text, imageList, isShowReceive, is_synchronization} = this.state;
    const unsent = this.grid.current?.unsent() ?? '';
    // Text or pictures are enough on their own. An unsent picture passes the first check so that
    // the second can report what holds it up.
    const fine = this.checks([
      [text.trim() || imageList.length || unsent, '请填写跟进内容', 'text'],
      [!unsent, unsent],
    ]);
    if (!fine) return;
    // The text is trimmed here because the comparison below uses this same content. The shop's
    // notes carry '1' regardless of the choice; a releaser's note does so when sharing is both
    // offered and chosen, so offered but not chosen gives '0'.
    const note = {
      order_id: this.params.order_id,
      content: text.trim(),
      images: imageList.map(({name}) => name).join(','),
      is_show_receive: this.isReceive || (isShowReceive && is_synchronization) ? '1' : '0',
    };
    return this.write({
      path: 'order_order_follow_add',
      // The other side is told of each note, so none may be sent twice.
      ...added(note, {
        list: this.askNotes,
        rows: ({list}) => list,
        // A row is taken for this note when the text is equal and the number of pictures agrees;
        // picture names are not compared. For example, a note with the same text and two pictures
        // matches a row with two, but not one with three. A row without content is compared as an
        // empty text.
        is: ({content = '', images}) => content === note.content && splice(images).length === imageList.length,
      }),
      cover: true,
      fails: '提交失败',
      done: () => this.finish({message: '提交成功', tells: 'late'}),
    });
  };

  /**
   * The notes have four cases: undefined, before the first answer, shows nothing; null shows the
   * heading with a retry link; an empty list shows nothing; a filled one shows the timeline. The
   * pictures of old notes get a grid without onChange.
   */
  protected fields() {
    const {text, imageList, isShowReceive, is_synchronization, notes} = this.state;
    return (
      <>
        <Section title="跟进内容">
          <CountedText
            field="text"
            value={text}
            onChange={this.set('text')}
            max={200}
            height={130}
            placeholder="请填写订单的跟进情况"
          />
          {!this.isReceive && isShowReceive && (
            <View style={s.aEnd}>
              <Choice
                text="同步展示给接单方"
                size={15}
                on={is_synchronization}
                onPress={() => this.setState({is_synchronization: !is_synchronization})}
              />
            </View>
          )}
          <DividerLine style={{marginVertical: 8}} />
          <Text style={[s.fs_16, s.fw_m, s.c_3, s.mb_12]}>{`图片上传（${imageList.length}/${MOST}）`}</Text>
          <PictureGrid ref={this.grid} pictures={imageList} onChange={this.set('imageList')} max={MOST} />
          {this.isReceive && (
            <Text style={[s.fs_12, s.c_9, s.mt_12, {lineHeight: 18}]}>
              上传配送过程中产生的异常凭证（包括通话记录、放置门卫实拍图、第三方骑手订单配送截图等有力证据）
            </Text>
          )}
        </Section>
        {notes === null && <Section title="跟进记录" right={<RetryLink retry={this._getData} />} />}
        {!!notes?.length && (
          <Section title="跟进记录">
            <Timeline
              entries={notes.map(({name, content, images, time}) => ({
                title: name,
                text: content,
                time,
                children: splice(images).length > 0 && (
                  <PictureGrid pictures={splice(images).map(url => ({url, name: url}))} columns={4} />
                ),
              }))}
            />
          </Section>
        )}
      </>
    );
  }
}
