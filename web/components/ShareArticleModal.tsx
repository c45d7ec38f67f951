/*
 * Shows the sheet for sharing an article, opened through a ref.
 */
import {createRef} from 'react';
import {ShareArticleModal} from '../../src/Component/ShareArticleModal';
import {imageUrl} from '../../src/host/images';
import {opens} from '../opens';

const sheet = createRef<ShareArticleModal>();
/**
 * Passed when the sheet is opened and not as props, so one mounted sheet could serve several
 * articles.
 */
const data = {
  title: '母亲节花束教程',
  content: '十分钟学会螺旋手法',
  imgUrl: imageUrl('flowers/rose-red-11.png'),
  linkUrl: 'https://m.zinquo.example/wap/article-12.html',
};

export default [
  {
    title: '分享文章',
    element: (
      <>
        {opens({分享文章: () => sheet.current?._show(data)})}
        <ShareArticleModal ref={sheet} />
      </>
    ),
  },
];
