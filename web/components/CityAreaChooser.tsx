/*
 * Opens two area choosers, one ending at a district and one at a city, and toasts the outcome.
 * Props set on the element fix how far a chooser goes, while callbacks are handed over with each
 * show call.
 */
import {createRef} from 'react';
import {CityAreaChooser} from '../../src/Component/CityAreaChooser';
import {toast} from '../../src/host/toast';
import type {AreaChoice} from '../../src/model/area';
import {opens} from '../opens';

const [district, city] = [createRef<CityAreaChooser>(), createRef<CityAreaChooser>()];
/**
 * Accepts however many levels are reported; an area without a name prints as —.
 */
const tell = (...areas: AreaChoice[]) => toast(areas.map(({area_name}) => area_name ?? '—').join(' / '));

export default [
  {
    title: '选到区县，或只选城市',
    element: (
      <>
        {opens({
          选择区县: () => district.current?.show({callback: tell, cancle: () => toast('没有选择')}),
          选择城市: () => city.current?.show({callback: tell}),
        })}
        <CityAreaChooser ref={district} />
        <CityAreaChooser ref={city} isEndToCity="1" isShowAll="0" isNeedWholeCountry="1" />
      </>
    ),
  },
];
