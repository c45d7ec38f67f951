import {Text} from 'react-native';
import {Section} from '../../../../Component/Fact';
import {Stars} from '../../../../Component/Stars';
import * as s from '../../../../style';
import type {HcOrderDetail} from '../records';

/** What the buyer thinks of the order, once there is a word. */
export const OrderReview = ({order: {comment}}: {order: HcOrderDetail}) =>
  comment?.content ? (
    <Section title="买家评价" right={<Text style={[s.fs_12, s.c_9]}>{comment.add_time}</Text>}>
      <Stars value={Number(comment.score) || 0} />
      <Text style={[s.fs_14, s.c_3, s.mt_8, {lineHeight: 20}]}>{comment.content}</Text>
    </Section>
  ) : null;
