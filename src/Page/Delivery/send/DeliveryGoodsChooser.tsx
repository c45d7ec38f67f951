import type {Answers} from '../../../Component/screen/Opened';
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
interface Props extends Answers<DeliveryGoods> {
  title: string;
  data: GoodsChoice[];
  /** What is chosen so far. */
  chosen?: DeliveryGoods;
}
const weightsOf = ({weight}: GoodsChoice = {}) => textsIn(weight).map(each => `${each}公斤`);

/** What the courier carries, and how heavy it is. */
export const DeliveryGoodsChooser = ({title, data, chosen, answer}: Props) => {
  const names = data.map(({name = ''}) => name);
  const kind = Math.max(0, names.indexOf(chosen?.goods ?? ''));
  return (
    <WheelSheet
      title={title}
      lists={([at = 0]) => [names, weightsOf(data[at])]}
      start={[kind, Math.max(0, textsIn(data[kind]?.weight).indexOf(chosen?.weight ?? ''))]}
      answer={turned => {
        const [goods = '', weight = ''] = turned?.entries ?? [];
        answer({goods, weight: weight.replace('公斤', '')});
      }}
    />
  );
};
