import {Component, createRef} from 'react';
import {View} from 'react-native';
import type {UserType} from '../../../model/userType';
import {HomeFlowersMallSameCityView} from './HomeFlowersMallSameCityView';

interface Props {
  userType: UserType;
  /** Tells where on the page the block begins. */
  offsetY?: (value: number) => void;
}

/** What a home shows of the flower-material mall. */
export class HomeFlowersMallView extends Component<Props> {
  private sameCity = createRef<HomeFlowersMallSameCityView>();
  _getData = () => this.sameCity.current?._getData();

  render() {
    return (
      <View onLayout={({nativeEvent: {layout}}) => this.props.offsetY?.(layout.y)}>
        <HomeFlowersMallSameCityView ref={this.sameCity} />
      </View>
    );
  }
}
