import {Text} from 'react-native';
import {CountedText, FieldView, FormCard} from '../../../Component/forms';
import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import * as s from '../../../style';

interface Props {
  /** What the pictures and words are for: 驳回, 补充, 索要, 申诉. */
  word: string;
  required?: boolean;
  hint: string;
  placeholder: string;
  /** Characters. */
  max: number;
  height?: number;
  pictures: readonly Picture[];
  onPictures: (pictures: Picture[]) => void;
  text: string;
  onText: (text: string) => void;
}

/** Pictures and a description that support what one side says about an invoice. */
export const EvidenceFields = ({
  word,
  required,
  hint,
  placeholder,
  max,
  height,
  pictures,
  onPictures,
  text,
  onText,
}: Props) => (
  <>
    <FormCard title={`${word}凭证`} required={required}>
      <FieldView field="pictures" style={{paddingVertical: 10, gap: 10}}>
        <Text style={[s.fs_12, s.c_9]}>{hint}</Text>
        <PictureGrid byHost max={5} columns={5} pictures={pictures} onChange={onPictures} />
      </FieldView>
    </FormCard>
    <FormCard title={`${word}描述`} required={required}>
      <CountedText field="text" max={max} height={height} value={text} onChange={onText} placeholder={placeholder} />
    </FormCard>
  </>
);
/** The pictures as the servers take them. */
export const namesOf = (pictures: readonly Picture[]) => pictures.map(({name}) => name).join(',');
