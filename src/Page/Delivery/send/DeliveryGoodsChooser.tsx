import {createRef} from 'react';
import {Living} from '../../../Component/Living';
import {WheelSheet} from '../../../Component/WheelSheet';
import {textsIn} from '../../../util';

/** A kind of goods with the weights, in kilograms, that it is carried in. */
export interface GoodsChoice {
  name?: string;
  weight?: string[];
}
export interface DeliveryGoods {
  goods: string;
  weight: string;
}
interface Options {
  title: string;
  data: GoodsChoice[];
  /** What is chosen so far. */
  chosen?: DeliveryGoods;
  callback: (chosen: DeliveryGoods) => void;
}
const weightsOf = ({weight}: GoodsChoice = {}) => textsIn(weight).map(each => `${each}公斤`);

/** What the courier carries, and how heavy it is. */
export class DeliveryGoodsChooser extends Living<object, Options> {
  state: Options = {title: '', data: [], callback: () => {}};
  private wheels = createRef<WheelSheet>();

  show = (options: Options): void => {
    const {data, chosen} = options;
    const kind = Math.max(
      0,
      data.findIndex(({name}) => name === chosen?.goods),
    );
    this.setState(options);
    this.wheels.current?.show([kind, Math.max(0, textsIn(data[kind]?.weight).indexOf(chosen?.weight ?? ''))]);
  };

  private lists = ([kind = 0]: readonly number[]) => {
    const {data} = this.state;
    return [data.map(({name = ''}) => name), weightsOf(data[kind])];
  };

  render() {
    const {title, callback} = this.state;
    return (
      <WheelSheet
        ref={this.wheels}
        title={title}
        lists={this.lists}
        onDone={([goods = '', weight = '']) => callback({goods, weight: weight.replace('公斤', '')})}
      />
    );
  }
}
