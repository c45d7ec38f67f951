import {copyVideo, HostFiles} from '../../host/files';
import {isVideo, type PickedMedia} from '../../model/pickedMedia';
import {isIOS} from '../../style/sizes';

export interface MediaLimits {
  /** Most items; 9 when absent. */
  limitCount?: number;
  /** Photos and videos count together. */
  isMergeSelect?: boolean;
  /** Largest video in MB, up to 100; no limit when absent. */
  limitVideoSize?: number | string;
  /** Longest video in seconds; no limit when absent. */
  limitDuration?: number;
}

const MB = 1024 * 1024;
const LARGEST_VIDEO = 100;
const MANY = 9;

/** What the member has chosen, in order, and what may still be added to it. */
export class MediaChoice {
  items: PickedMedia[];
  /** Media type of what was chosen last; '' when nothing is. */
  selectedType: string;
  /** Videos whose files are being looked at. */
  private checking = new Set<string>();
  /** Copies made of videos here; Android reads the album's own files. */
  private copies = new Set<string>();
  private ended = false;

  constructor(
    private limits: MediaLimits,
    chosen: readonly PickedMedia[] = [],
  ) {
    this.items = numbered(chosen);
    this.selectedType = chosen[0]?.type ?? '';
  }

  private get most() {
    return Number(this.limits.limitCount) || MANY;
  }

  /** Place of an item in the order of choice, from 1; 0 when it is not chosen. */
  placeOf = (item: PickedMedia): number =>
    this.items.findIndex(chosen => chosen === item || (!!item.url && chosen.url === item.url)) + 1;

  /** Why `count` items are too many when one of this type is among them; '' when they are not. */
  private tooMany(count: number, type: string): string {
    const {most} = this;
    if (this.limits.isMergeSelect) return count > most ? `照片和视频最多只能选${most}个` : '';
    if (isVideo({type})) return count > 1 ? '最多只能选中1个视频' : '';
    return count > most ? `最多只能选中${most}张照片` : '';
  }
  /** Why nothing of this type can be added; '' when it can. */
  refusesMore = (type: string): string => this.tooMany(this.items.length + 1, type);
  /** Why the choice cannot be handed over as it is; '' when it can. */
  refusesAll = (): string => this.tooMany(this.items.length, this.selectedType);

  /** Chooses an item or takes it out again. Answers why it was refused, '' when it was not. */
  async toggle(item: PickedMedia): Promise<string> {
    if (this.placeOf(item)) {
      this.remove(item);
      return '';
    }
    const refused = this.refusesMore(item.type);
    if (refused) return refused;
    if (!isVideo(item)) return this.add(item);
    if (this.checking.has(item.url)) return '';
    this.checking.add(item.url);
    try {
      return await this.addVideo(item);
    } catch (error) {
      console.log('Video not readable', error);
      return '';
    } finally {
      this.checking.delete(item.url);
    }
  }

  private async addVideo(item: PickedMedia): Promise<string> {
    const realPath = isIOS() ? await copyVideo(item.url, `${Date.now()}.mp4`) : item.url;
    if (realPath !== item.url) this.copies.add(realPath);
    const size = await HostFiles.size(realPath);
    const video = {...item, realPath, blobData: {size}};
    // Checks the limits again, for more items may have been chosen while the file was measured.
    const refused = size < 0 ? '' : this.refusesVideo(video) || this.refusesMore(item.type);
    if (size >= 0 && !refused && !this.ended) this.add(video);
    else this.forget(video);
    return refused;
  }

  private refusesVideo({blobData, playableDuration = 0}: PickedMedia): string {
    const [size, seconds] = [Number(this.limits.limitVideoSize) || 0, Number(this.limits.limitDuration) || 0];
    if (size > LARGEST_VIDEO) return `视频大小不能超过${LARGEST_VIDEO}M`;
    if (size && (blobData?.size ?? 0) > size * MB) return `视频大小不能超过${size}M`;
    return seconds && playableDuration > seconds ? `视频时长不能超过${seconds}秒` : '';
  }

  private add(item: PickedMedia): string {
    this.items = numbered([...this.items, item]);
    this.selectedType = item.type;
    return '';
  }

  remove(item: PickedMedia): void {
    const at = this.placeOf(item) - 1;
    if (at < 0) return;
    this.forget(this.items[at]!);
    this.items = numbered(this.items.filter((_, i) => i !== at));
    if (!this.items.length) this.selectedType = '';
  }

  /** Replaces an item that the screen had handed over by the album's own record of it. */
  adopt = (item: PickedMedia): void => {
    const known = this.items[this.placeOf(item) - 1];
    if (known) this.items = numbered(this.items.map(each => (each === known ? {...item, ...filesOf(known)} : each)));
  };

  /** The member has left; unless the choice is handed over, its copies go too. */
  end(handedOver: boolean): void {
    this.ended = true;
    if (!handedOver) this.items.forEach(this.forget);
  }

  private forget = ({realPath = ''}: PickedMedia) => {
    if (this.copies.delete(realPath)) HostFiles.remove(realPath).catch(() => {});
  };
}

const numbered = (items: readonly PickedMedia[]): PickedMedia[] =>
  items.map((item, at) => ({...item, isSelect: true, sortNum: at + 1}));
const filesOf = ({realPath, blobData}: PickedMedia) => (realPath ? {realPath, blobData} : {});
