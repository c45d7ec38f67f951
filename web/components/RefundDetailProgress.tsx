/*
 * Shows the progress of a refund as a list of steps, passed newest first: agreed at 14:20, above
 * the two steps of 10:02. The middle step has no follow_desc, so the row without a description can
 * be seen as well.
 */
import {View} from 'react-native';
import {RefundDetailProgress} from '../../src/Component/RefundDetailProgress';
import * as s from '../../src/style';

export default [
  {
    title: '退款进度',
    element: (
      <View style={[s.card, s.mh_12]}>
        <RefundDetailProgress
          data={[
            {
              follow_title: '供货商同意退款',
              add_time_txt: '05-06 14:20',
              follow_desc: '退款 ¥128.00 将在 24 小时内退回原账户。',
            },
            {follow_title: '等待供货商处理', add_time_txt: '05-06 10:02'},
            {
              follow_title: '买家申请退款',
              add_time_txt: '05-06 10:02',
              follow_desc: '原因：到货时玫瑰有三枝折断，已上传照片。',
            },
          ]}
        />
      </View>
    ),
  },
];
