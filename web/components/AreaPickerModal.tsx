/*
 * Two pickers with different limits share one callback, which each receives when it is shown and
 * not as a prop.
 */
import {createRef} from 'react';
import {AreaPickerModal} from '../../src/Component/AreaPickerModal';
import {toast} from '../../src/host/toast';
import type {AreaChoice} from '../../src/model/area';
import {opens} from '../opens';

const [district, city] = [createRef<AreaPickerModal>(), createRef<AreaPickerModal>()];
/**
 * Takes however many areas a picker gives; one without a name becomes a dash, as in `云南 / —`.
 */
const callback = (...areas: AreaChoice[]) => toast(areas.map(({area_name}) => area_name ?? '—').join(' / '));

export default [
  {
    title: '从现在的地区开始，选到区县，或只选城市',
    element: (
      <>
        {opens({
          // Only this call passes a cancel as well.
          选择区县: () => district.current?.show({callback, cancel: () => toast('没有选择')}),
          选择城市: () => city.current?.show({callback}),
        })}
        <AreaPickerModal ref={district} isNeedWholeCountry="1" />
        <AreaPickerModal ref={city} isEndToCity="1" isLimitProvince="1" />
      </>
    ),
  },
];
