/*
 * Lets one side of an order score the other, with a text and pictures. The route's `type` settles
 * the side once, when the page is built, and from it follow the endpoint read, the rows of stars,
 * the pictures shown and the endpoint written. The record loads first, `draw` puts it above the
 * form, and the inputs live in state until `send` checks and writes them. A successful write
 * closes the page, and so does a first load that fails.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Section} from '../../../Component/Fact';
import {CountedText} from '../../../Component/forms';
import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {Stars} from '../../../Component/Stars';
import {zq_image_default_avatar_url} from '../../../host/images';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {PictureRow, picturesIn} from '../blocks/PictureRow';
import {hasReviewed, MARKS, type OrderReviewRecord} from './records';

export interface OrderCommentParams {
  /** 1: the shop that made the order judges the releaser. */
  type?: number | string;
  order_id?: string;
  /**
   * Tells the opener that the page is done, also when the order could not be loaded.
   */
  callback?: () => void;
}
interface Answer {
  comment?: OrderReviewRecord;
}
interface State {
  /** By the field that is sent. */
  scores: Record<string, number>;
  text: string;
  pictures: Picture[];
}
/**
 * Both drawn and sent for a row nobody has touched, so `scores` holds only the rows that were
 * changed. The two uses must keep the same fallback, or the stars on screen would differ from
 * those sent.
 */
const BEST = 5;
const MOST = 9;

/** One side of an order judges the other. */
export default class OrderCommentPage extends RecordPage<OrderCommentParams, Answer, State> {
  state: State = {scores: {}, text: '', pictures: []};
  protected title = '订单评价';
  private grid = createRef<PictureGrid>();
  /**
   * Must stay above `rows`, which reads it: fields are initialised from top to bottom.
   */
  private makes = isOn(this.params.type);
  /**
   * The shop that makes the order gives one score; the releaser gives four, the overall one and
   * the three of `MARKS`. Each `send` is at once the key in `scores` and the name of the
   * parameter.
   */
  private rows = [{name: '总体评价', send: 'store_credit'}, ...(this.makes ? [] : MARKS)];

  protected load = () =>
    ask(this.makes ? 'seller_comment_info' : 'buyer_comment_info', {order_id: this.params.order_id});

  protected failed(msg: string) {
    // Once a record is there, a failure is left to the base class and the form stays. Without one
    // there is nobody to judge, so the page closes with the message.
    if (this.record.loaded) return super.failed(msg);
    this.finish({message: msg || '数据获取失败', tells: 'after', unlessLeft: true});
  }

  private send = () => {
    const {scores, pictures} = this.state;
    // The trimmed text is what gets checked and sent, so blanks alone count as no text here.
    const text = this.state.text.trim();
    // A non-empty string is itself the message to show and holds the review back. A grid that
    // isn't mounted counts as having nothing unsent.
    const unsent = this.grid.current?.unsent() ?? '';
    const fine = this.checks([
      [text, '请输入评价内容', 'text'],
      [!unsent, unsent],
    ]);
    if (!fine || !this.canSave()) return;
    // Every row goes out, touched or not: a releaser who only set the overall score to 4 sends 4,
    // 5, 5, 5. Pictures go as their names joined by commas, an empty string when there are none.
    // `made` gets the same text and side as the parameters, so that it looks for this very review.
    void this.write({
      path: this.makes ? 'seller_order_comment' : 'buyer_order_comment',
      params: {
        order_id: this.params.order_id,
        ...Object.fromEntries(this.rows.map(({send}) => [send, scores[send] ?? BEST])),
        goods_comment: text,
        comment_img: pictures.map(({name}) => name).join(','),
        anonymous: '0',
      },
      cover: true,
      fails: '评价失败',
      made: hasReviewed(this.params.order_id, this.makes, text),
      done: () => this.finish({message: '评价成功', tells: 'after'}),
    });
  };

  protected foot() {
    return (
      <>
        <Text style={[s.fs_12, s.c_9, s.ta_c, s.bgc_w, {paddingTop: 8}]}>评论提交后无法修改</Text>
        <BottomActionBar data={[{name: '确认评价', callback: this.send}]} />
      </>
    );
  }

  /**
   * An answer without a `comment` still draws: the default avatar, no name, no picture sections,
   * and the form.
   */
  protected draw({comment = {}}: Answer) {
    const {scores, text, pictures} = this.state;
    const {store_label, store_name, member_name, store_star, goods_thumb, send_imgurls} = comment;
    // Reference pictures for the releaser only. A list that turns out empty loses its title too,
    // as the section is left out below.
    const shown: [title: string, urls: string[]][] = this.makes
      ? []
      : [
          ['订单标准图', picturesIn(goods_thumb)],
          ['花店完工实拍图', picturesIn(send_imgurls)],
        ];
    return (
      <>
        <Section>
          <View style={[s.flexRow, s.aCenter, s.gap_12]}>
            <PlaceholderImage url={store_label || zq_image_default_avatar_url} style={styles.face} />
            <Text style={[s.flex1, s.fs_16, s.fw_m, s.c_3]}>{this.makes ? member_name : store_name}</Text>
            {!this.makes && Number(store_star) > 0 && <Stars value={store_star} />}
          </View>
        </Section>
        {shown.map(
          ([title, urls]) =>
            urls.length > 0 && (
              <Section key={title} title={title}>
                <PictureRow urls={urls} columns={3} name={title} />
              </Section>
            ),
        )}
        <Section>
          {this.rows.map(({name, send}) => (
            <View key={send} style={[s.flexRow, s.aCenter, s.between]}>
              <Text style={[s.fs_14, s.c_3]}>{name}</Text>
              <Stars
                value={scores[send] ?? BEST}
                onChange={score => this.setState({scores: {...scores, [send]: score}})}
                size={24}
                label={name}
              />
            </View>
          ))}
          <CountedText
            field="text"
            value={text}
            onChange={this.set('text')}
            max={150}
            placeholder="说说您的合作心得吧~"
          />
          <PictureGrid
            ref={this.grid}
            byHost
            columns={3}
            max={MOST}
            pictures={pictures}
            onChange={this.set('pictures')}
          />
        </Section>
      </>
    );
  }
}

const styles = StyleSheet.create({face: {width: 48, height: 48, borderRadius: 24}});
