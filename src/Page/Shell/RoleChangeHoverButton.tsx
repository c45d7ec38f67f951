import type {ImageStyle, StyleProp} from 'react-native';
import {EdgeDragButton} from '../../Component/EdgeDragButton';
import {Living} from '../../Component/Living';
import {PlaceholderImage} from '../../Component/PlaceholderImage';
import {imageUrl} from '../../host/images';
import {PushToPage} from '../../navigation';
import * as s from '../../style';

interface Props {
  /** How far above the bottom edge it stands at first. */
  marginBottom?: number;
  imageStyle?: StyleProp<ImageStyle>;
}

const SIZE = s._rem(52);
const statusBar = () => (s.isIOS() ? (s.SCREEN_HEIGHT >= 812 ? 45 : 20) : s.StatusBarHeight);

/** A round button over a page, by which a member changes the working role. */
export class RoleChangeHoverButton extends Living<Props, {show: boolean}> {
  state = {show: true};
  private offsetY = 0;

  _show = () => !this.state.show && this.setState({show: true});
  _hide = () => this.state.show && this.setState({show: false});
  /** Shown while the page has scrolled past the status bar. */
  _setOffsetY = (y: number) => {
    const passed = y >= statusBar();
    if (passed === this.offsetY >= statusBar()) return;
    this.offsetY = y;
    if (passed) this._show();
    else this._hide();
  };

  render() {
    const {marginBottom = 100, imageStyle} = this.props;
    return (
      <EdgeDragButton
        stays
        label="切换身份"
        width={SIZE}
        bottom={marginBottom}
        lowest={90}
        highest={s.SCREEN_HEIGHT - 150}
        hidden={!this.state.show}
        style={[s.bgc_w, s.shadow, {borderRadius: 30}]}
        onPress={() => PushToPage('ChangeUserTypePage')}
      >
        <PlaceholderImage
          url={imageUrl('zq_user_role_change.png')}
          style={[{width: SIZE, height: SIZE, borderRadius: 30}, imageStyle]}
        />
      </EdgeDragButton>
    );
  }
}
