/*
 * Shows a notice strip holding one short text of two sentences.
 */
import {NoticeStrip} from '../../src/Component/NoticeStrip';

export default [
  {title: '填写前须知', element: <NoticeStrip text="提现后1至3个工作日到账，节假日顺延。每月前三次提现免手续费。" />},
];
