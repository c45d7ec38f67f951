/*
 * Lists the classes of one tab and lets those on air be shared. The type prop goes to the server
 * with the filter and also picks the row, the number of columns and the words for an empty list. A
 * parent holding a ref can have the list read again through _refreshData.
 */
import {createRef} from 'react';
import {Living} from '../../../Component/Living';
import type {PagedList} from '../../../Component/PagedList';
import {SharePosterModal} from '../../../Component/SharePosterModal';
import {zq_image_default_url} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {SwipeRefreshList} from '../SwipeRefreshList';
import {type LiveRecord, ZavazaZerPlayLiveType} from './api';
import {HyLiveItem} from './HyLiveItem';
import {HyLiveNowCard} from './HyLiveNowCard';
import {NoLives} from './LiveFrame';

/**
 * Stands outside the class because it needs nothing from an instance; the history page draws its
 * rows with it too.
 */
export const drawTile = (live: LiveRecord) => <HyLiveItem data={live} />;
const {APPOINTMENT, LIVING, PREVIEW, PLAYBACK} = ZavazaZerPlayLiveType;
const none = {
  [APPOINTMENT]: '暂无预约的直播',
  [LIVING]: '暂无正在直播的课程',
  [PREVIEW]: '暂无直播预告',
  [PLAYBACK]: '暂无直播回放',
};

interface Props {
  type: ZavazaZerPlayLiveType;
  /** '1': the choice ones only. */
  filter?: string;
}
/** The live classes of one tab. */
export class HyLiveList extends Living<Props> {
  private list = createRef<PagedList<LiveRecord>>();
  private targets = createRef<SharePosterModal>();

  /**
   * Does nothing while the list is not mounted; the promise of the reading is dropped.
   */
  _refreshData = () => void this.list.current?.readAgain();

  /**
   * The modal comes first and hands back the chosen target; only then does the native share run. A
   * missing or empty img is replaced by the default picture.
   */
  private share = ({url = '', img, title = '', content = ''}: LiveRecord) =>
    this.targets.current?._onlyShow(target =>
      NativeApi.shareLinkWithUrl(url, img || zq_image_default_url, target, title, content),
    );
  private drawNow = (live: LiveRecord) => <HyLiveNowCard data={live} callback={() => this.share(live)} />;

  render() {
    const {type, filter = ''} = this.props;
    // Classes on air fill the row as cards with a share button; the other three tabs use tiles,
    // two to a row.
    const isNow = type === LIVING;
    return (
      <>
        <SwipeRefreshList
          isLive
          ref={this.list}
          url="hy_zuriv_index_zhibo_list"
          params={{type, filter}}
          keyOf={({id}) => id}
          renderRow={isNow ? this.drawNow : drawTile}
          columns={isNow ? 1 : 2}
          empty={<NoLives text={none[type]} />}
        />
        <SharePosterModal ref={this.targets} />
      </>
    );
  }
}
