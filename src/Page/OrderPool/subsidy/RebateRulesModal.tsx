/*
 * Shows the campaign rules as scrolling text in a card. _show stores the task figures it is given
 * and opens the frame; render fills the number of orders and the highest rate into the fixed text,
 * so the rules name the same figures as the page that opened them.
 */
import {createRef, Fragment} from 'react';
import {ScrollView, StyleSheet, Text} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import * as s from '../../../style';
import {figureIn} from '../../../util';
import type {RebateTaskInfo} from './records';

/**
 * Headings and paragraphs double as React keys, so no heading may occur twice, nor a paragraph
 * twice under one heading. The rate arrives with its percent sign: 5 comes in as 5%.
 */
const rules = (count: string | number, rate: string): [heading: string, paragraphs: string[]][] => [
  [
    '1、活动简介',
    [
      `平台对符合条件的订单给予现金补贴。花店每接单并完成${count}笔补贴单，还可额外获得一个现金红包，最高为订单金额的${rate}。`,
    ],
  ],
  ['2、面向对象', ['平台全部接单用户。']],
  [
    '3、活动规则',
    [
      `每完成${count}笔补贴单可获得一个现金红包；`,
      `红包金额根据订单金额、接单时间、花店信用分等情况确定，越早接单奖励越高，最高为订单金额的${rate}；`,
      '红包领取后自动提现至平台余额；',
      '红包有效期为31天，请及时领取。',
    ],
  ],
  [
    '4、其他说明',
    [
      '如有作弊、刷单等违规行为，平台有权取消奖励并冻结账户，并保留追究法律责任的权利；',
      '因网络攻击、系统故障、数据错误等异常原因多发放的奖励，应当退还；',
      '本活动的最终解释权归平台所有。',
    ],
  ],
];

/** The small print of the red-packet campaign. */
export class RebateRulesModal extends Living<object, {info?: RebateTaskInfo}> {
  state: {info?: RebateTaskInfo} = {};
  private frame = createRef<ModalCard>();

  _show = (info?: RebateTaskInfo) => {
    // Taken over at each opening; figures that the caller loads later do not reach a card already
    // open.
    this.setState({info});
    this.frame.current?.show();
  };
  _hide = () => this.frame.current?.hide();

  render() {
    const {info} = this.state;
    // The card can be opened before any figures have loaded, so info may be undefined here; a
    // field that is empty reads as 0.
    const count = figureIn(info, ({total_num}) => total_num || 0);
    const rate = figureIn(info, ({max_rate}) => max_rate || 0);
    return (
      <ModalCard ref={this.frame} style={styles.card}>
        <Text accessibilityRole="header" style={[styles.title, s.fw_m, s.c_3, s.ta_c]}>
          活动规则
        </Text>
        <ScrollView style={styles.body} bounces={false}>
          {rules(count, `${rate}%`).map(([heading, paragraphs]) => (
            <Fragment key={heading}>
              <Text style={[s.fs_15, s.fw_m, s.c_3, styles.heading]}>{heading}</Text>
              {paragraphs.map(text => (
                <Text key={text} style={[s.fs_14, s.c_6, styles.text]}>
                  {text}
                </Text>
              ))}
            </Fragment>
          ))}
        </ScrollView>
        <Button text="我知道了" onPress={this._hide} />
      </ModalCard>
    );
  }
}

/**
 * The text is 440 high but may shrink, so on a low screen it gives way and scrolls while the title
 * and the button stay in view.
 */
const styles = StyleSheet.create({
  card: {width: 320, padding: 20, gap: 12},
  title: {fontSize: 18},
  body: {height: 440, flexGrow: 0, flexShrink: 1},
  heading: {marginTop: 12, marginBottom: 6},
  text: {lineHeight: 23, paddingLeft: 14, marginBottom: 4},
});
