import {createRef} from 'react';
import {HyShareOperateModal} from '../../src/Component/HyShareOperateModal';
import {ShareArticleModal} from '../../src/Component/ShareArticleModal';
import {ShareModal} from '../../src/Component/ShareModal';
import {SharePosterModal} from '../../src/Component/SharePosterModal';
import {imageUrl} from '../../src/host/images';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const link = createRef<ShareModal>();
const article = createRef<ShareArticleModal>();
const poster = createRef<SharePosterModal>();
const lesson = createRef<HyShareOperateModal>();
const data = {
  title: '母亲节花束教程',
  content: '十分钟学会螺旋手法',
  imgUrl: imageUrl('flowers/rose-red-11.png'),
  linkUrl: 'https://m.zinquo.example/wap/article-12.html',
};

export default [
  {
    title: '分享链接、文章、海报和课程',
    element: (
      <>
        {opens({
          分享链接: () => link.current?._show(data),
          分享文章: () => article.current?._show(data),
          分享海报: () => poster.current?._onlyShow(target => toast(target)),
          分享课程: () => lesson.current?._show({title: data.title, is_top: 1}),
        })}
        <ShareModal ref={link} />
        <ShareArticleModal ref={article} />
        <SharePosterModal ref={poster} isShowPoster />
        <HyShareOperateModal ref={lesson} isClickBack callback={type => toast(String(type))} />
      </>
    ),
  },
];
