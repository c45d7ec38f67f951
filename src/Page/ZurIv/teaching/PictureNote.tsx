/*
 * Shows a picture in an alert, with an optional heading and caption above it, once `_show` is
 * called through a ref. The picture is scaled to the screen's width and keeps its proportions.
 */
import {createRef} from 'react';
import {Image, Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import {hy_static_oss_url} from '../../../host/settings';
import * as s from '../../../style';

interface Props {
  /**
   * Appended to `hy_static_oss_url` as it is, with no slash put between them.
   */
  picture: string;
  /** Height of the picture where it is 293 wide. */
  height: number;
  /**
   * Also read out as the picture's label; without it that is '说明'.
   */
  heading?: string;
  caption?: string;
}
/**
 * Worked out once when the module loads. On a screen 375 wide it is 281, and a `height` of 200
 * becomes 281 × 200 / 293, about 192.
 */
const WIDTH = s.SCREEN_WIDTH - 94;

/** Explains something by a picture. */
export class PictureNote extends Living<Props> {
  private alert = createRef<CommonAlertModal>();
  _show = (): void => this.alert.current?._show();

  render() {
    const {picture, height, heading, caption} = this.props;
    return (
      <CommonAlertModal ref={this.alert} isHiddenTitle isHideBottomView hideCancel showTopRightClose isClickEmptyHide>
        {!!heading && <Text style={[s.fs_16, s.fw_m, s.c_3, s.ta_c]}>{heading}</Text>}
        {!!caption && <Text style={[s.fs_12, s.c_9, s.ta_c, s.mt_4, s.mb_8]}>{caption}</Text>}
        <Image
          source={{uri: hy_static_oss_url + picture}}
          accessibilityLabel={heading || '说明'}
          resizeMode="contain"
          style={{width: WIDTH, height: (WIDTH * height) / 293}}
        />
      </CommonAlertModal>
    );
  }
}
