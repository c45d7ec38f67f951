/*
 * Shows a sample picture of goods in a dimmed dialog, opened by its owner through a ref. The
 * picture, the button below and a tap outside each close it.
 */
import {Component, createRef} from 'react';
import {Image} from 'react-native';
import {BottomClose} from '../../../Component/CommonAlertModal';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import * as s from '../../../style';

/**
 * Card and picture share this square side, which leaves 50 points free on either side of a centred
 * card.
 */
const SIDE = s.SCREEN_WIDTH - 100;

/** What a good picture of goods looks like. */
export class GoodsExampleModal extends Component {
  private frame = createRef<ModalCard>();

  /**
   * Does nothing while the card is not mounted.
   */
  _show = () => this.frame.current?.show();
  _hide = () => this.frame.current?.hide();

  render() {
    return (
      <ModalCard
        ref={this.frame}
        dim={0.75}
        closesOutside
        style={{width: SIDE}}
        below={<BottomClose onPress={this._hide} />}
      >
        <Touch label="商品图示例" onPress={this._hide}>
          <Image source={{uri: ossImageUrl('flowers/rose-pink-19.png')}} style={{width: SIDE, height: SIDE}} />
        </Touch>
      </ModalCard>
    );
  }
}
