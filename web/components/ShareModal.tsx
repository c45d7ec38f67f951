/*
 * Shows the share modal twice, once in full and once with isHideCopy. Both buttons pass the same
 * data, so the prop is the only difference between them.
 */
import {createRef} from 'react';
import {ShareModal} from '../../src/Component/ShareModal';
import {imageUrl} from '../../src/host/images';
import {opens} from '../opens';

/**
 * One ref for each modal, as a shared one would hold just one of them.
 */
const [link, noCopy] = [createRef<ShareModal>(), createRef<ShareModal>()];
const data = {
  title: '母亲节花束教程',
  content: '十分钟学会螺旋手法',
  imgUrl: imageUrl('flowers/rose-red-11.png'),
  linkUrl: 'https://m.zinquo.example/wap/article-12.html',
};

export default [
  {
    title: '分享链接',
    element: (
      <>
        {opens({分享链接: () => link.current?._show(data), 不能复制: () => noCopy.current?._show(data)})}
        <ShareModal ref={link} />
        <ShareModal ref={noCopy} isHideCopy />
      </>
    ),
  },
];
