/*
 * Shows a share sheet that leaves the sharing to the page: _onlyShow takes a handler, which gets
 * the chosen target and here raises a toast.
 */
import {createRef} from 'react';
import {SharePosterModal} from '../../src/Component/SharePosterModal';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const sheet = createRef<SharePosterModal>();

export default [
  {
    title: '页面自己分享，可以带海报',
    element: (
      <>
        {opens({分享主页: () => sheet.current?._onlyShow(target => toast(target))})}
        <SharePosterModal ref={sheet} isShowPoster />
      </>
    ),
  },
];
