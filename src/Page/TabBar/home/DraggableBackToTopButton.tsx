import {ArrowUpToLine} from 'lucide-react-native';
import {Component} from 'react';
import {StyleSheet} from 'react-native';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import * as s from '../../../style';

interface Props {
  /** Scrolls the list up. */
  callback?: () => void;
  /** What it keeps from the sides. */
  marginHorizontal?: number;
  /** Where it first stands above the bottom edge. */
  marginBottom?: number;
}

/** Floats over a home once it was scrolled by more than a screen, and can be dragged out of the way. */
export class DraggableBackToTopButton extends Component<Props, {isShown: boolean}> {
  state = {isShown: false};

  /** The list tells its offset on every scroll. */
  _changeDisplayToTop = (offsetY: number) => {
    const isShown = offsetY > s.SCREEN_HEIGHT;
    if (isShown !== this.state.isShown) this.setState({isShown});
  };
  private toTop = () => {
    this.props.callback?.();
    this.setState({isShown: false});
  };

  render() {
    const {marginHorizontal = 0, marginBottom = 75} = this.props;
    return (
      <EdgeDragButton
        stays
        label="回到顶部"
        width={22}
        height={52}
        margin={marginHorizontal}
        bottom={marginBottom}
        highest={s.SCREEN_HEIGHT - 200}
        hidden={!this.state.isShown}
        onPress={this.toTop}
        style={styles.tab}
      >
        <ArrowUpToLine size={16} color={s.color6} />
      </EdgeDragButton>
    );
  }
}

const styles = StyleSheet.create({tab: {...s.bgc_w, ...s.shadow, borderRadius: 8}});
