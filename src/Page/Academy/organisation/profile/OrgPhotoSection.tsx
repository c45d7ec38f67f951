/*
 * Draws one titled card of photos for an organisation's profile, with a hint and tiles to add or
 * remove pictures. The type selects the wording; the photos belong to the parent, which receives
 * the changed list through the callback.
 */
import {Text, View} from 'react-native';
import {FieldView, FormCard} from '../../../../Component/forms';
import {ToolType} from '../../../../model/pickedMedia';
import * as s from '../../../../style';
import {MediaTiles} from '../../media/MediaTiles';
import type {MediaItem} from '../../media/media';

/** The photos that an organisation shows of itself. */
export const PhotoType = {org_env: 'org_env', org_lesson: 'org_lesson', org_work: 'org_work'} as const;
export type PhotoType = keyof typeof PhotoType;

/**
 * The Record type makes a new photo type fail to compile until it has a title and a hint here.
 */
const sections: Record<PhotoType, [title: string, hint: string]> = {
  org_env: ['机构环境照', '请多角度拍摄机构环境，更好地展现专业的教学场景'],
  org_lesson: ['课堂实拍图', '内容为师生互动的专注瞬间、学员动手实践包花的过程等'],
  org_work: ['作品展示', '精美的花艺作品，直观展现教学成果与专业水准，吸引更多学员'],
};
/**
 * The upper limit for one section, so the three sections can hold 150 photos together.
 */
const MOST = 50;
const SHOWN = 7;

interface Props {
  type: PhotoType;
  data: MediaItem[];
  callback: (photos: MediaItem[]) => void;
}
export const OrgPhotoSection = ({type, data, callback}: Props) => {
  const [title, hint] = sections[type];
  // The field bears the name of the photo type because the edit page reports missing photos under
  // that name in its checks.
  return (
    <FieldView field={type}>
      <FormCard title={title} required={type === PhotoType.org_env}>
        <View>
          <Text numberOfLines={2} style={[s.fs_12, s.c_9, {lineHeight: 18, paddingVertical: 8}]}>
            {hint}
          </Text>
          <MediaTiles items={data} onChange={callback} max={MOST} folds={SHOWN} only={ToolType.Photos} name={title} />
          <Text style={[s.fs_12, s.c_9, {lineHeight: 18, paddingVertical: 8}]}>图片大小≤5MB，格式为jpg、png</Text>
        </View>
      </FormCard>
    </FieldView>
  );
};
