/*
 * Shows a fixed text about digital invoices with two sample pictures. The content sits in `parts`,
 * and `render` walks through it section by section: heading, paragraphs, then samples. The page
 * keeps no state, so changing the text means editing `parts` alone.
 */
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {ossImageUrl} from '../../../host/images';
import * as s from '../../../style';

/**
 * Leaves 12 on each side for the padding of the white panel.
 */
const WIDTH = s.SCREEN_WIDTH - 24;
/**
 * Titles, paragraphs and picture names double as React keys, so none may repeat among its
 * neighbours. A sample's height follows from the width and the picture's proportions: on a screen
 * 372 wide, WIDTH is 348 and the first sample gets 348 * 233 / 348 = 233.
 */
const parts: {title: string; paragraphs: string[]; samples?: [caption: string, picture: string, height: number][]}[] = [
  {
    title: '一、数电票介绍',
    paragraphs: [
      '1、数电票的法律效力、基本用途与现有纸质发票相同。其中，带有“增值税专用发票”字样的数电票，其法律效力、基本用途与增值税专用发票相同；带有“普通发票”字样的数电票，其法律效力、基本用途与普通发票相同。',
      '2、根据现行税收政策，部分公司会开具数电票，可用于报销和入账。',
      '3、数电票无联次，基本内容包括：发票号码、开票日期、购买方信息、销售方信息、项目名称、规格型号、单位、数量、单价、金额、税率/征收率、税额、合计、价税合计（大写、小写）、备注、开票人等。样式如下：',
    ],
    samples: [
      ['（1）数电发票（增值税专用发票）票样', 'digital_invoice_special.jpg', (WIDTH * 233) / 348],
      ['（2）数电发票（普通发票）票样', 'digital_invoice_common.jpg', (WIDTH * 233) / 349],
    ],
  },
  {
    title: '二、数电票的获取',
    paragraphs: [
      '1、两种数电票的版式文件相同，均不邮寄。您可以在发票详情页预览、下载，或通过邮箱接收。',
      '2、如需纸质发票，请自行打印版式文件。以打印件作为税收凭证的，无需加盖发票专用章，但须同时保存数电票的电子文件。',
    ],
  },
  {
    title: '三、发票修改规则',
    paragraphs: [
      '1、数电票不能换开为税控电子发票。',
      '2、普通发票的购买方公司在税务平台勾选入账后，销售方无法直接红冲，发票不能换开或修改；需由该公司撤销勾选，或确认红字发票信息确认单后，才能申请重新开具。',
    ],
  },
];

/** What fully digital invoices are. */
export default class DigitalInvoiceIntroPage extends Page {
  /**
   * A picture loaded from an address has no size of its own in React Native, so width and height
   * are both set; a section without `samples` falls back to an empty list.
   */
  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="数电票介绍" />
        <ScrollView>
          <View style={[s.bgc_w, s.p_12, s.gap_8]}>
            <Text style={[styles.text, s.c_t]}>*全面数字化电子发票，简称“数电票”，旧称“全电票”。</Text>
            {parts.map(({title, paragraphs, samples = []}) => (
              <View key={title} style={s.gap_8}>
                <Text accessibilityRole="header" style={[styles.text, s.fw_b]}>
                  {title}
                </Text>
                {paragraphs.map(text => (
                  <Text key={text} style={styles.text}>
                    {text}
                  </Text>
                ))}
                {samples.map(([caption, picture, height]) => (
                  <View key={picture} style={s.gap_4}>
                    <Text style={[styles.text, s.c_9]}>{caption}</Text>
                    <Image
                      alt={caption}
                      source={{uri: ossImageUrl(picture)}}
                      resizeMode="contain"
                      style={{width: WIDTH, height}}
                    />
                  </View>
                ))}
              </View>
            ))}
          </View>
        </ScrollView>
      </View>
    );
  }
}

/**
 * Styles placed after this one in an array override it, which is how captions get their lighter
 * colour.
 */
const styles = StyleSheet.create({text: {...s.fs_12, ...s.c_3, lineHeight: 20}});
