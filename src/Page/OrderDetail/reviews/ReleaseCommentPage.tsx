/*
 * Lets the releaser grade an order as good, medium or bad, with a text, pictures and the choice to
 * stay anonymous. The order comes with the route's params and serves for the goods on top and for
 * the id that is sent. Inputs gather in state, and `send` checks them one after another before it
 * writes to the endpoint that OrderCommentPage uses for a releaser too, though with a single
 * score. Success closes the page and tells the opener.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import {Section} from '../../../Component/Fact';
import {CountedText, FormPage} from '../../../Component/forms';
import {GoodsRow} from '../../../Component/orders/GoodsRow';
import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import type {Order} from '../../../model/order';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {hasReviewed} from './records';

export interface ReleaseCommentParams {
  /**
   * May be partial: with the id alone the review can be sent, and the goods section falls back to
   * its defaults.
   */
  order?: Partial<Order>;
  callback?: () => void;
}
interface State {
  /** 5, 3 or 1; 0 before anything is chosen. */
  grade: number;
  text: string;
  imageList: Picture[];
  anonymous: boolean;
}

/**
 * Cuts the text and feeds the counter, so typing 301 characters leaves 300 and shows 300/300.
 */
const LONGEST = 300;
const MOST = 9;
/**
 * `value` is what is kept in state and sent. No entry may use 0, which stands for nothing chosen.
 * `picture` is the base of two file names: comment_good.png when chosen, comment_good_off.png
 * otherwise.
 */
const grades = [
  {label: '好评', value: 5, picture: 'comment_good', colour: s.colorWarn, ground: '#FFF8E6'},
  {label: '中评', value: 3, picture: 'comment_medium', colour: s.colorWarn, ground: '#FFF8E6'},
  {label: '差评', value: 1, picture: 'comment_bad', colour: s.colorTheme, ground: '#FFECEC'},
];

/** The releaser has the flowers and says what they were like. */
export default class ReleaseCommentPage extends FormPage<ReleaseCommentParams, State> {
  state: State = {grade: 0, text: '', imageList: [], anonymous: false};
  protected title = '我要评价';
  private grid = createRef<PictureGrid>();
  /**
   * Falls back to an empty object, so the drawing code can read its fields without asking whether
   * an order was given.
   */
  private order = this.given('order') ?? {};

  /**
   * An arrow field, so it keeps `this` when handed to the button as `onPress`. The checks run in
   * the order of the form, and the first that fails shows its toast and ends the attempt.
   */
  protected send = () => {
    const {grade, text, imageList, anonymous} = this.state;
    if (!grade) return toast('请选择评价等级');
    // The text isn't trimmed, so a single blank passes as a review without words.
    if (!text) return toast('请输入评价内容');
    // The grid's answer is the message itself; undefined or an empty string lets the review
    // through.
    const unsent = this.grid.current?.unsent();
    if (unsent) return toast(unsent);
    // A medium grade with two pictures sends `store_credit` 3 and their two names joined by a
    // comma. `made` gets a fixed false because this page writes for the releaser only.
    return this.write({
      path: 'buyer_order_comment',
      params: {
        order_id: this.order.order_id ?? '',
        goods_comment: text,
        store_credit: grade,
        comment_img: imageList.map(({name}) => name).join(','),
        anonymous: anonymous ? '1' : '0',
      },
      cover: true,
      fails: '评价失败',
      made: hasReviewed(this.order.order_id, false, text),
      done: () => this.finish({message: '评价成功', tells: 'after'}),
    });
  };

  protected foot() {
    const {grade, text, anonymous} = this.state;
    // The button is merely dimmed while the grade or the text is missing. It still takes the
    // press, so that `send` can say what is lacking.
    return (
      <View style={[s.flexRow, s.aCenter, s.between, s.bgc_w, s.br_t, styles.foot]}>
        <Choice text="匿名评价" on={anonymous} onPress={() => this.setState({anonymous: !anonymous})} />
        <Button text="发布" onPress={this.send} style={[styles.publish, !(grade && text) && {opacity: 0.5}]} />
      </View>
    );
  }

  protected fields() {
    const {text, imageList} = this.state;
    return (
      <>
        {this.renderGoods()}
        <Section>
          <View style={[s.flexRow, s.gap_12]}>{grades.map(this.renderGrade)}</View>
          <CountedText
            value={text}
            onChange={value => this.set('text')(value.slice(0, LONGEST))}
            max={LONGEST}
            placeholder="请展开说说对此订单的想法吧~"
          />
          <PictureGrid ref={this.grid} byHost max={MOST} pictures={imageList} onChange={this.set('imageList')} />
          <Text style={[s.fs_12, s.c_9, s.mt_8]}>图片小于等于5M，最多上传9张</Text>
        </Section>
      </>
    );
  }

  private renderGoods() {
    const {order_goods, order_amount, order_source_str} = this.order;
    // An empty list is counted as one item, and a missing amount reads 0.00. Only the first of the
    // goods is drawn, while the count covers the whole list: three entries show "3件商品" above one
    // row.
    const goods = recordsIn(order_goods);
    return (
      <Section>
        <Text style={[s.fs_13, s.c_6, s.mb_8]}>
          {`${goods.length || 1}件商品 `}
          <Text style={[s.fs_15, s.fw_m, s.c_t]}>{`￥${order_amount || '0.00'}`}</Text>
        </Text>
        <GoodsRow plain size={62} goods={goods[0] ?? {}} source={order_source_str} />
      </Section>
    );
  }

  /**
   * Passed to `map` by name, so it has to be an arrow field; a plain method would lose `this` and
   * could not read the grade.
   */
  private renderGrade = ({label, value, picture, colour, ground}: (typeof grades)[number]) => {
    const isChosen = value === this.state.grade;
    return (
      <Touch
        key={value}
        quick
        role="radio"
        selected={isChosen}
        onPress={() => this.setState({grade: value})}
        style={[s.flexRow, s.center, s.flex1, s.gap_4, styles.grade, isChosen && {backgroundColor: ground}]}
      >
        <Image source={{uri: imageUrl(`zq_img/${picture}${isChosen ? '' : '_off'}.png`)}} style={styles.face} />
        <Text style={[s.fs_14, isChosen ? [s.fw_b, {color: colour}] : s.c_6]}>{label}</Text>
      </Touch>
    );
  };
}

const styles = StyleSheet.create({
  grade: {height: 44, borderRadius: 8, backgroundColor: '#F7F7F7'},
  face: {width: 22, height: 22},
  foot: {paddingHorizontal: 16, paddingTop: 8, paddingBottom: s.BottomInset + 8},
  publish: {width: 140},
});
