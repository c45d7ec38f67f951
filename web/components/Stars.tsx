/*
 * Shows stars as a fixed rating, given as a string, and as a choice kept in state.
 */
import {useState} from 'react';
import {Stars} from '../../src/Component/Stars';

const Choosing = () => {
  const [value, setValue] = useState(4);
  return <Stars value={value} onChange={setValue} size={26} label="服务态度" />;
};

export default [
  {title: '评价过的', element: <Stars value="3" />},
  {title: '正在评价', element: <Choosing />},
];
