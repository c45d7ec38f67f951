/*
 * A form with one field, the title printed on the certificates, which can be previewed before they
 * are issued. The base class runs the form, while this class supplies the fields, the preview and
 * the sending. The preview is kept with the title it was drawn for, so looking again at unchanged
 * words needs no new request.
 */
import {Eye} from 'lucide-react-native';
import {Text} from 'react-native';
import {ask} from '../../../../api/ask';
import {behindHud} from '../../../../api/waiting';
import {CountedText, FormCard, FormPage} from '../../../../Component/forms';
import {showPictures} from '../../../../Component/ImagePagerModal';
import {Touch} from '../../../../Component/Touch';
import {toast} from '../../../../host/toast';
import {shows} from '../../../../services/proof';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import type {EnrolmentRoutes} from '../routes';

/** Issues the certificates of a class that is over, to all its learners at once. */
export default class ZurIvPublishCertificatePage extends FormPage<
  EnrolmentRoutes['ZurIvPublishCertificatePage'],
  {title: string}
> {
  state = {title: ''};
  protected title = '填写证书内容';
  protected button = '确认发放';
  /** The last preview, and the words it was drawn with. */
  private preview = {url: '', title: ''};

  private get id() {
    return this.params.recruit_id ?? '';
  }

  _getData = async (): Promise<void> => {
    // Taken once, before the request, so the picture is stored with the words that were sent, even
    // if the field changes meanwhile.
    const {title} = this.state;
    // Opening the preview twice with the same title asks once; changing a letter asks again.
    if (!this.preview.url || this.preview.title !== title) {
      const {data} = await this.latest(
        'preview',
        behindHud(ask('hy_org_recruit_cert_preview', {recruit_id: this.id, title})),
      );
      // Returns before the stored preview is replaced, so a failure does not overwrite the last
      // good one.
      if (!data?.oss_url) return toast('预览证书失败，请稍后重试');
      this.preview = {url: data.oss_url, title};
    }
    showPictures([this.preview]);
  };

  protected fields() {
    return (
      <FormCard title="招生主体内容">
        <CountedText
          field="title"
          max={50}
          value={this.state.title}
          onChange={this.set('title')}
          placeholder="请输入，最多50字"
        />
        <Touch onPress={() => void this._getData()} style={[s.flexRow, s.aCenter, s.jEnd, s.gap_4, s.minH]}>
          <Eye size={16} color={this.theme.color} />
          <Text style={[s.fs_14, this.theme.c_t]}>预览证书</Text>
        </Touch>
      </FormCard>
    );
  }

  protected send(): void {
    const {title} = this.state;
    // An empty title ends the sending here; the third entry names the field concerned.
    if (!this.checks([[title, '请输入招生主体内容', 'title']])) return;
    // `made` pairs a read of the class with a test of `is_cert_img`, the sign in the class's own
    // record that its certificates exist. The page finishes from `done`, not right after the call.
    void this.write({
      path: 'hy_org_create_recruit_cert',
      params: {recruit_id: this.id, title},
      cover: true,
      fails: '发放失败',
      made: shows('hy_org_recruit_recruit_dateil', {recruit_id: this.id}, ({is_cert_img}) => isOn(is_cert_img)),
      done: () => this.finish({message: '发放成功'}),
    });
  }
}
