/*
 * Shows the organisation's picture across the full width and lets its people replace it. Changing
 * runs in one line: crop and upload a picture, show it, write its path to the organisation, then
 * announce the new identity and close with a message.
 */
import {Image, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {FloatingBar} from '../../../../Component/FadingBar';
import Page from '../../../../Component/Page';
import {HyUserCenterData, hy_org_id} from '../../../../globals';
import {zq_image_default_avatar_url} from '../../../../host/images';
import * as s from '../../../../style';
import {identityChanged} from '../../enrolment/publishing';
import {cropPicture, type StoredPicture} from '../../media/media';
import type {OrganisationRoutes} from '../routes';

/** The organisation's picture, large, and the way to another one. */
export default class ZurIvOrganizationAvatarPage extends Page<
  OrganisationRoutes['ZurIvOrganizationAvatarPage'],
  {picture?: StoredPicture}
> {
  state: {picture?: StoredPicture} = {};

  private change = async () => {
    const picture = await this.latest('picture', cropPicture({fails: '上传失败，请重试'}));
    // Without a picture there is nothing to save, so the old one stays and no request is made.
    if (!picture) return;
    // Shown at once, before the write is answered. The url serves the display, while dir_path is
    // what the server receives.
    this.setState({picture});
    void this.write({
      path: 'hy_org_recruit_edit_org_info',
      params: {org_id: hy_org_id, org_cover: picture.dir_path},
      done: ({msg}) => {
        identityChanged();
        this.finish({message: msg || '修改成功', tells: 'after'});
      },
    });
  };

  render() {
    // Cuts off the query, so "a.png?w=80" becomes "a.png". A missing avatar gives an empty string,
    // which makes the image fall back to the default.
    const [own] = (HyUserCenterData?.org_info?.org_avatar ?? '').split('?');
    return (
      <View style={[s.flex1, s.jCenter, {backgroundColor: '#666666'}]}>
        <FloatingBar title="机构头像" opacity={0} />
        <Image
          alt="机构头像"
          source={{uri: this.state.picture?.url || own || zq_image_default_avatar_url}}
          style={{width: s.SCREEN_WIDTH, height: s.SCREEN_WIDTH}}
        />
        <Button
          text="更换头像"
          onPress={() => void this.change()}
          style={{margin: 24, marginBottom: 24 + s.BottomInset}}
        />
      </View>
    );
  }
}
