import {Ellipsis, Share2} from 'lucide-react-native';
import {StyleSheet} from 'react-native';
import {Living} from '../../../Component/Living';
import {NavBar} from '../../../Component/NavBar';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {icon_back_white} from '../../../host/images';
import * as s from '../../../style';

interface Props {
  storeId: string;
  rightAction: () => void;
  /** There is no shop below it yet. */
  isSolid?: boolean;
}

/** Lies over the top of the page and takes its colour as the page scrolls. */
export class ShopDetailNavBar extends Living<Props, {alpha: number}> {
  state = {alpha: 0};

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, () => this.forceUpdate());
  }
  shouldComponentUpdate({isSolid}: Props, {alpha}: {alpha: number}) {
    return alpha !== this.state.alpha || isSolid !== this.props.isSolid;
  }

  _setNaviAlpha = (offset: number) => {
    const alpha = Math.min(1, Math.max(0, offset / s.NavBarHeight));
    if (alpha !== this.state.alpha) this.setState({alpha});
  };

  render() {
    const {storeId, rightAction, isSolid} = this.props;
    const isOwn = !!storeId && AppLoginInfo?.store_id === storeId;
    const Icon = isOwn ? Share2 : Ellipsis;
    return (
      <NavBar
        title="店铺主页"
        titleColor={s.colorW}
        leftSource={icon_back_white}
        backgroundColor={`rgba(159,186,192,${isSolid ? 1 : this.state.alpha})`}
        lineColor="transparent"
        style={styles.bar}
        rightContent={() =>
          !isSolid && (
            <Touch label={isOwn ? '分享' : '更多'} onPress={rightAction} style={[s.center, styles.right]}>
              <Icon size={22} color={s.colorW} />
            </Touch>
          )
        }
      />
    );
  }
}

const styles = StyleSheet.create({
  bar: {position: 'absolute', left: 0, right: 0, top: 0, zIndex: 10},
  right: {width: 48, height: 44},
});
