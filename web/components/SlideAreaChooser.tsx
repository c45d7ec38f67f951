/*
 * Shows the area chooser going down to the district, or stopping at the city when showArea is
 * false.
 */
import {createRef} from 'react';
import {SlideAreaChooser} from '../../src/Component/SlideAreaChooser';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const [district, city] = [createRef<SlideAreaChooser>(), createRef<SlideAreaChooser>()];
/**
 * Joins the names in the order of the object's keys, so two levels read as "A / B". Each value
 * must be an object with a name.
 */
const callback = (chosen: object) =>
  toast(
    Object.values(chosen)
      .map(({name}) => name)
      .join(' / '),
  );

export default [
  {
    title: '一级一级往下选；也可以只选到城市',
    element: (
      <>
        {opens({
          选择区县: () => district.current?.show(),
          选择城市: () => city.current?.show({showArea: false}),
        })}
        <SlideAreaChooser ref={district} callback={callback} />
        <SlideAreaChooser ref={city} callback={callback} />
      </>
    ),
  },
];
