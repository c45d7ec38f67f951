/*
 * Lets a form collect sounds and videos and uploads each one the moment it is attached. A chosen
 * file passes the permission and, for a video, the size check, then becomes an entry in the state;
 * progress, success and failure of its upload find that entry again by id. The form holds a ref:
 * it asks `_isUploading` before sending and reads the names from `_getFileData`. Removing an
 * entry, a failed upload and unmounting all go through `letGo`, which ends the upload and drops a
 * video's copy.
 */
import {Play} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {HostFiles} from '../host/files';
import {imageUrl} from '../host/images';
import {WaitToDo} from '../host/toast';
import {FileType} from '../model/fileType';
import {PushToPage} from '../navigation';
import {calculateFileSize, FileChooser, mayReadFiles} from '../services/files';
import {uploadMediaFile} from '../services/mediaFileUpload';
import * as s from '../style';
import {Acting} from './Acting';
import {Touch} from './Touch';

export interface AttachedFile {
  /** Tells entries apart while others are removed. */
  id: number;
  file_path: string;
  file_type: typeof FileType.VIDEO | typeof FileType.AUDIO;
  /** Percent sent. */
  progress: number | string;
  /** '1' once the server has it. */
  isUploadSuccess: '0' | '1';
  /** Where the server keeps it. */
  file_url?: string;
  /** Its name there; forms send this. */
  file_name?: string;
}

const kinds = [
  {label: '音频文件', value: FileType.AUDIO},
  {label: '视频文件', value: FileType.VIDEO},
];
/**
 * In bytes, 20971520, and inclusive. Only videos are measured against it.
 */
const LARGEST_VIDEO = 20 * 1024 * 1024;
const LONGEST_VIDEO = 600;

interface Props {
  /** A file was attached or removed. */
  onChange?: () => void;
}

/** Evidence in sound and pictures: up to three files, each sent as soon as it is attached. */
export class FileUploadPicker extends Acting<Props, {fileData: AttachedFile[]}> {
  state = {fileData: [] as AttachedFile[]};
  /**
   * The function that stops each upload, by entry id. It stays here after the upload has ended,
   * until the entry is let go.
   */
  private uploads = new Map<number, () => void>();
  /**
   * Counts up and is never reused, so a late answer for a removed file cannot land on a newer one.
   */
  private lastId = 0;
  /**
   * Files still being sent count too; at this number `render` leaves out the adding tile.
   */
  readonly maxLength = 3;

  componentWillUnmount() {
    this.state.fileData.forEach(this.letGo);
  }

  /** A form waits while this is true. */
  _isUploading = (): boolean => this.state.fileData.some(({isUploadSuccess}) => isUploadSuccess !== '1');
  /**
   * Hands out the state's own array, so callers must not change it. Entries still being sent have
   * no `file_name` yet.
   */
  _getFileData = (): AttachedFile[] => this.state.fileData;

  /**
   * Also false when the form was left while the question stood open, so callers can simply stop.
   */
  private mayReadFiles = async (): Promise<boolean> => (await mayReadFiles('音频文件')) && !this.gone;

  private add = async () => {
    if (!(await this.mayReadFiles())) return;
    const kind = await this.oneOf('', kinds);
    if (!kind) return;
    if (kind === FileType.AUDIO) return this.chooseAudio();
    PushToPage('SelectPhotoPage', {
      limitType: 'Videos',
      limitCount: 1,
      limitDuration: LONGEST_VIDEO,
      callback: (_, [video]) => void this.addVideo(video?.url),
    });
  };

  /**
   * `data` is the measured file when `status` is true, otherwise the message to show.
   */
  private async addVideo(url?: string) {
    const {status, data} = await calculateFileSize(url);
    if (!status) return WaitToDo(data || '文件获取失败');
    // A video that fits but arrives after the form is gone falls through to the next line, so its
    // copy is removed without a message.
    if (data.size <= LARGEST_VIDEO && !this.gone) return this.attach(data.file_path, FileType.VIDEO);
    forgetCopy(data.file_path);
    if (!this.gone) WaitToDo(`当前文件为${data.sizeStr},文件大小不能超过20MB`);
  }
  private async chooseAudio() {
    // Asked again because time has passed while the kind was being chosen; the form may be gone by
    // now.
    if (!(await this.mayReadFiles())) return;
    const chosen = await FileChooser.pickerSingleFile('AUDIO');
    if (this.gone) return;
    // The two platforms hand over the readable path in different fields.
    if (chosen.status) this.attach(s.isIOS() ? chosen.data.uri : chosen.data.fileCopyUri, FileType.AUDIO);
    else WaitToDo(chosen.message);
  }

  private attach(file_path: string, file_type: AttachedFile['file_type']) {
    const id = ++this.lastId;
    const file: AttachedFile = {id, file_path, file_type, progress: 0, isUploadSuccess: '0'};
    // `onChange` runs as the callback of `setState`, so a parent that reads the files in it
    // already sees the new entry.
    this.setState(({fileData}) => ({fileData: [...fileData, file]}), this.props.onChange);
    const stop = uploadMediaFile({
      path: file_path,
      audio: file_type === FileType.AUDIO,
      // Two decimals as text: 40 becomes "40.00", drawn as 40.00%.
      onProgress: percent => this.change(id, {progress: percent.toFixed(2)}),
      onDone: ({content = '', path_name = ''}) =>
        this.change(id, {file_url: content, file_name: path_name, progress: 100, isUploadSuccess: '1'}),
      onFailed: () => this.remove(file),
    });
    this.uploads.set(id, stop);
  }
  /**
   * Maps over the latest state, so uploads running side by side don't overwrite each other's news.
   * An id that is no longer listed changes nothing. `onChange` is not called, so a form learns of
   * a finished upload only by asking `_isUploading`.
   */
  private change(id: number, news: Partial<AttachedFile>) {
    this.setState(({fileData}) => ({fileData: fileData.map(file => (file.id === id ? {...file, ...news} : file))}));
  }
  private remove = (file: AttachedFile) => {
    this.letGo(file);
    this.setState(({fileData}) => ({fileData: fileData.filter(({id}) => id !== file.id)}), this.props.onChange);
  };
  /**
   * Runs for finished and failed uploads as well as running ones, so the stop function has to bear
   * a call after the end. The upload is stopped before its file is deleted.
   */
  private letGo = ({id, file_type, file_path}: AttachedFile) => {
    this.uploads.get(id)?.();
    this.uploads.delete(id);
    if (file_type === FileType.VIDEO) forgetCopy(file_path);
  };

  private drawFile = (file: AttachedFile, at: number) => {
    const sending = file.isUploadSuccess !== '1';
    // Plays the local file, not the one on the server, which is why a video's copy has to last
    // until its entry is removed.
    const play = () => PushToPage('ZurIvPlayVideoPage', {url: file.file_path, isAlwaysShowNavi: '1'});
    return (
      <View key={file.id}>
        <Touch label={`播放第${at + 1}个文件`} disabled={sending} onPress={play} style={[s.center, styles.tile]}>
          {!sending && <Play size={22} color={s.color6} fill={s.color6} />}
        </Touch>
        {sending ? (
          <View style={[s.fill, s.center, styles.tile, styles.veil]}>
            <Text style={[s.fs_11, s.c_w]}>文件上传中</Text>
            <Text style={[s.fs_11, s.c_w]}>{`${file.progress}%`}</Text>
          </View>
        ) : (
          <Touch
            quick
            label={`删除第${at + 1}个文件`}
            hitSlop={10}
            onPress={() => this.remove(file)}
            style={styles.remove}
          >
            <Image source={{uri: imageUrl('upload_image_remove.png')}} style={{width: 18, height: 18}} />
          </Touch>
        )}
      </View>
    );
  };

  render() {
    const {fileData} = this.state;
    return (
      <View>
        <Text style={[s.fs_14, s.c_3, s.mb_12]}>{`上传音视频文件（${fileData.length}/${this.maxLength}）`}</Text>
        <View style={[s.flexRow, {gap: 8}]}>
          {fileData.map(this.drawFile)}
          {fileData.length < this.maxLength && (
            <Touch onPress={() => void this.add()} style={[s.center, styles.tile]}>
              <Image source={{uri: imageUrl('icon_add_img.png')}} style={{width: 24, height: 24}} />
              <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_11, s.c_6, {marginTop: 4}]}>
                添加文件
              </Text>
            </Touch>
          )}
        </View>
      </View>
    );
  }
}

/** On iOS a video is sent and played from a copy; Android uses the album's own file. */
const forgetCopy = (path: string) => {
  // A copy that cannot be deleted is ignored, since the entry is dropped either way.
  if (s.isIOS()) HostFiles.remove(path).catch(() => {});
};

/**
 * On a screen 375 wide a tile is (375 - 56) / 5 = 63.8, and three of them with two gaps of 8 take
 * 207.4.
 */
const SIDE = (s.SCREEN_WIDTH - 56) / 5;
const styles = StyleSheet.create({
  tile: {width: SIDE, height: SIDE, borderRadius: 6, backgroundColor: s.colorBg},
  veil: {backgroundColor: 'rgba(0,0,0,0.5)'},
  remove: {position: 'absolute', right: -4, top: -4},
});
