/*
 * Shows the picture grid in three ways: editable, editable with byHost, and for viewing. The
 * editable ones keep their pictures in state, while the last passes no onChange.
 */
import {useState} from 'react';
import {type Picture, PictureGrid} from '../../src/Component/PictureGrid';
import {imageUrl} from '../../src/host/images';
import * as s from '../../src/style';
import {host} from '../../standin/host';
import {opens} from '../opens';

const shown = ['rose-red-11', 'lily-white-9', 'sunflower-6'].map(name => ({
  url: imageUrl(`flowers/${name}.png`),
  name,
}));

const Form = ({max, byHost}: {max: number; byHost?: boolean}) => {
  // Starts with one picture, so max 9 leaves room for eight more and max 3 for two. Each Form has
  // its own state, so the two grids don't affect each other.
  const [pictures, setPictures] = useState<Picture[]>(shown.slice(0, 1));
  return <PictureGrid pictures={pictures} max={max} byHost={byHost} onChange={setPictures} style={[s.bgc_w, s.p_12]} />;
};

export default [
  {
    title: '选择、上传、查看、删除；断网时上传失败，可以重试',
    element: (
      <>
        <Form max={9} />
        {opens({断开网络: () => host.setOnline(false), 恢复网络: () => host.setOnline(true)})}
      </>
    ),
  },
  {title: '由手机选择并上传（byHost），最多三张', element: <Form max={3} byHost />},
  {title: '只能查看', element: <PictureGrid pictures={shown} columns={5} style={[s.bgc_w, s.p_12]} />},
];
