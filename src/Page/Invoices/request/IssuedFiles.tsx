/*
 * Shows the files of an issued invoice as thumbs and saves its pictures to the phone's album.
 * `pictures` leaves the PDFs out, and its length decides on the links: with a PDF among the files
 * each picture has its own, otherwise one link below saves them all.
 */
import {Text, View} from 'react-native';
import {Section} from '../../../Component/Fact';
import {showPictures} from '../../../Component/ImagePagerModal';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import type {InvoiceFileEntry} from '../../../model/invoice';
import {saveImageUrlSync} from '../../../services/media';
import * as s from '../../../style';
import {is_pdf} from '../../../util';
import {InvoiceFileThumb} from '../shared/InvoiceFileThumb';

/** The invoice as the shop has uploaded it, to look at and to keep. */
export class IssuedFiles extends Living<{files: readonly InvoiceFileEntry[]}> {
  /**
   * Filters without copying the entries, so `pictures.indexOf(file)` can find a file by identity
   * and give the pager its place. With one PDF followed by two pictures, the last file is at 2 in
   * `files` but at 1 here.
   */
  private get pictures() {
    return this.props.files.filter(({img_url}) => !is_pdf(img_url));
  }

  private save = (files: readonly InvoiceFileEntry[]) =>
    this.once(async () => {
      let isSaved = true;
      // Saves one after the other. The call stands before `&& isSaved`, so a failure doesn't stop
      // the files behind it: with the results true, false, true all three are tried and the toast
      // says 保存失败.
      for (const {img_url} of files) isSaved = (await saveImageUrlSync(img_url)) && isSaved;
      toast(isSaved ? '已保存到相册' : '保存失败');
    });
  private link = (text: string, files: readonly InvoiceFileEntry[]) => (
    <Touch onPress={() => void this.save(files)} style={[s.center, s.minH]}>
      <Text style={[s.fs_13, {color: s.colorLink}]}>{text}</Text>
    </Touch>
  );

  render() {
    const {files} = this.props;
    const {pictures} = this;
    const hasPdf = pictures.length < files.length;
    return (
      <Section title="发票">
        <View style={[s.flexRow, s.flexWrap, {gap: 10}]}>
          {files.map((file, at) => (
            <View key={`${file.img_path}${at}`}>
              <InvoiceFileThumb
                url={file.img_url}
                pdfText="点击预览/下载"
                clickCallBack={() =>
                  showPictures(
                    pictures.map(({img_url}) => ({url: img_url})),
                    pictures.indexOf(file),
                  )
                }
              />
              {hasPdf && pictures.includes(file) && this.link('下载发票', [file])}
            </View>
          ))}
        </View>
        {!hasPdf && this.link('一键下载发票', pictures)}
      </Section>
    );
  }
}
