import {createRef} from 'react';
import type {TextStyle} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';

interface Props {
  /** Releases the order all the same, for shops to name their prices. */
  okCallback?: () => void;
  /** The florist would rather change the price. */
  cancelCallback?: () => void;
  contentColor?: string;
  contentTextAlign?: TextStyle['textAlign'];
}

/** Says that hardly any shop will take the order for this price. */
export class QuotationNoticeModal extends Living<Props> {
  private alert = createRef<CommonAlertModal>();

  _show = () => this.alert.current?._show();
  _hide = () => this.alert.current?._hide();

  render() {
    const {okCallback, cancelCallback, contentColor = s.color9, contentTextAlign} = this.props;
    return (
      <CommonAlertModal
        ref={this.alert}
        title="出价偏低"
        contentText="您的出价低于该地区同类订单的均价，可能没有花店接单。继续发布将转为报价订单，由花店报价后您再选择花店。"
        contentColor={contentColor}
        contentTextStyle={{textAlign: contentTextAlign}}
        okText="确认发布"
        cancelText="修改出价"
        okCallback={okCallback}
        cancelCallback={cancelCallback}
      />
    );
  }
}
