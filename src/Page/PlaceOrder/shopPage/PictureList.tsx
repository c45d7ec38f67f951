/*
 * Shows pictures of a shop as a paged grid of two columns and opens the loaded ones large on a
 * tap. The two wrappers at the end differ only in endpoint, row mapping, picture ratio and empty
 * text. PagedList asks load for a page, load brings the rows into one shape with pictureOf, and
 * draw and open work on that shape alone. The ref to the list is how a tap gets at the rows loaded
 * so far.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {showPictures} from '../../../Component/ImagePagerModal';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';

interface Picture {
  /** A small one for the grid. */
  thumb?: string;
  url?: string;
  time?: string;
}
interface Props {
  path: 'hy_zuriv_special_get_hy_recruit_cert' | 'store_order_img_list';
  storeId: string;
  /** The rows of an answer as pictures. */
  pictureOf: (row: Record<string, string>) => Picture;
  /** Height of a picture by its width. */
  ratio: number;
  emptyText: string;
}
/**
 * Three gaps of 20 leave the rest to two pictures: a screen 375 wide gives (375 - 60) / 2 = 157.5
 * each. The cell's left margin makes two of the gaps, the third stays free at the right.
 */
const WIDTH = (s.SCREEN_WIDTH - 60) / 2;

/** Pictures of a shop that come page by page, two beside each other; a tap shows them large. */
export class PictureList extends Living<Props> {
  private list = createRef<PagedList<Picture>>();

  /**
   * The wrappers make a new pictureOf at each render, so comparing all props would redraw the grid
   * every time. Only another shop counts.
   */
  shouldComponentUpdate({storeId}: Props) {
    return storeId !== this.props.storeId;
  }

  private load = async (page: number, pagesize: number) => {
    const {path, storeId, pictureOf} = this.props;
    const answer = await ask(path, {
      store_id: storeId,
      page,
      pagesize,
    });
    // Rows may lie under list or under data. Anything but an array becomes an empty page, and a
    // null row becomes an empty picture instead of throwing.
    const rows = answer.data?.list ?? answer.data?.data;
    return answer.ok ? {...answer, data: Array.isArray(rows) ? rows.map(row => pictureOf(row ?? {})) : []} : answer;
  };
  /**
   * A row without url gets the default picture rather than being left out, so the index found by
   * identity in rows also fits the list given to showPictures.
   */
  private open = (picture: Picture) => {
    const pictures = this.list.current?.loader.rows ?? [];
    showPictures(
      pictures.map(({url}) => ({url: url || zq_image_default_url})),
      pictures.indexOf(picture),
    );
  };
  private draw = (picture: Picture) => (
    <Touch
      label={`查看大图${picture.time ? `，${picture.time}` : ''}`}
      onPress={() => this.open(picture)}
      style={{marginLeft: 20, marginTop: 16}}
    >
      <PlaceholderImage
        url={picture.thumb || picture.url || zq_image_default_url}
        style={{width: WIDTH, height: WIDTH * this.props.ratio, borderRadius: 8}}
      />
      {!!picture.time && <Text style={[s.fs_11, s.c_9, s.mt_4]}>{picture.time}</Text>}
    </Touch>
  );

  render() {
    return (
      <View style={s.flex1}>
        <PagedList<Picture>
          ref={this.list}
          load={this.load}
          keyOf={() => undefined}
          renderRow={this.draw}
          columns={2}
          emptyText={this.props.emptyText}
          silent
          contentStyle={{paddingBottom: 24}}
        />
      </View>
    );
  }
}

/** Certificates that the shop's florists have earned at the academy. */
export const ShopCertificateList = ({storeId}: {storeId: string}) => (
  <PictureList
    path="hy_zuriv_special_get_hy_recruit_cert"
    storeId={storeId}
    pictureOf={({cert_thumb_img, cert_img}) => ({thumb: cert_thumb_img, url: cert_img})}
    ratio={50 / 67}
    emptyText="暂无数据~"
  />
);
/** Flowers that the shop has made, as it photographed them. */
export const ShopOrderPictureList = ({storeId}: {storeId: string}) => (
  <PictureList
    path="store_order_img_list"
    storeId={storeId}
    pictureOf={({url, time}) => ({url, time})}
    ratio={1}
    emptyText="暂无订单实拍图"
  />
);
