/*
 * Opens alert modals by ref, with the content and callback given per call and the look fixed by
 * props on the element. One plain instance serves both the question and the long text, so it must
 * work with a changed body and without a callback.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {CommonAlertModal} from '../../src/Component/CommonAlertModal';
import {imageUrl} from '../../src/host/images';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';
import {opens} from '../opens';

const plain = createRef<CommonAlertModal>();
const single = createRef<CommonAlertModal>();
const picture = createRef<CommonAlertModal>();
/**
 * Two lines repeated 20 times give 40 lines, enough to test a body taller than the dialog.
 */
const long = '一、鲜花需在约定时间前送达。\n二、送达后请上传实拍图。\n'.repeat(20);

/**
 * The callback receives a boolean, so one function handles both answers. The body may be a string
 * or an element; the element form lets the amount have its own colour.
 */
export default [
  {
    title: '询问、只有一个按钮、带图片、长文字',
    element: (
      <>
        {opens({
          询问: () =>
            plain.current?._show(
              <Text>
                取消后订单将退回，押金 <Text style={s.c_t}>¥50.00</Text> 不退还，确定取消吗？
              </Text>,
              confirmed => toast(confirmed ? '已确定' : '已取消'),
            ),
          知道了: () => single.current?._show('该订单已被其他花店接走。'),
          带图片: () => picture.current?._show('恭喜你完成第一笔订单！'),
          长文字: () => plain.current?._show(long),
        })}
        <CommonAlertModal ref={plain} />
        <CommonAlertModal ref={single} hideCancel okText="我知道了" isClickEmptyHide />
        <CommonAlertModal
          ref={picture}
          topImageUrl={imageUrl('flowers/rose-red-11.png')}
          title="太棒了"
          showTopRightClose
          showBottomClose
        />
      </>
    ),
  },
];
