import {createRef} from 'react';
import {AfterSaleCountDown} from '../../src/Component/orders/AfterSaleCountDown';
import {CardRemarkModal} from '../../src/Component/orders/CardRemarkModal';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const editor = createRef<CardRemarkModal>();
export default [
  {
    title: '贺卡与备注',
    element: (
      <>
        {opens({
          贺卡: () => editor.current?._show('card', 200, '愿你的每一天都有花香相伴，生日快乐！'),
          备注: () => editor.current?._show('remark', 60, ''),
        })}
        <CardRemarkModal ref={editor} callback={(type, text) => toast(`${type}：${text}`)} />
      </>
    ),
  },
  {title: '售后倒计时', element: <AfterSaleCountDown type="2" countTime={90061} />},
];
