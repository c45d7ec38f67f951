import {createRef} from 'react';
import {Text} from 'react-native';
import {imageUrl} from '../../host/images';
import * as s from '../../style';
import {CommonAlertModal} from '../CommonAlertModal';
import {Living} from '../Living';

/** Photos of finished flowers are not taken before a given time. */
export class FlowerAuditModal extends Living<object> {
  private alert = createRef<CommonAlertModal>();

  /** `date`: when the earliest photos may be uploaded, as it is read. */
  show = (date: string): void =>
    this.alert.current?._show(
      <Text>
        {'亲，为保证鲜花质量\n不能早于'}
        <Text style={s.c_t}>{date}</Text>
        上传花图
      </Text>,
    );

  render() {
    return (
      <CommonAlertModal
        ref={this.alert}
        topImageUrl={imageUrl('flowers/rose-pink-11.png')}
        title="提示"
        okText="知道了"
        hideCancel
      />
    );
  }
}
