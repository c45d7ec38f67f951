/*
 * Opens a multi-select sheet through its ref and keeps the picks in state. The trigger's label is
 * that state joined with 、.
 */
import {createRef, useState} from 'react';
import {ChipSheet} from '../../src/Component/ChipSheet';
import {opens} from '../opens';

const sheet = createRef<ChipSheet>();
const options = ['玫瑰', '百合', '绣球', '向日葵', '洋桔梗', '郁金香'].map(label => ({value: label, label}));

const Flowers = () => {
  // With every pick removed, join gives '', which is falsy, so the label falls back to 选择花材.
  const [value, setValue] = useState(['玫瑰']);
  return (
    <>
      {opens({[value.join('、') || '选择花材']: () => sheet.current?.show()})}
      <ChipSheet ref={sheet} title="选择花材" options={options} value={value} onChange={setValue} onDone={() => {}} />
    </>
  );
};

export default [{title: '多选', element: <Flowers />}];
