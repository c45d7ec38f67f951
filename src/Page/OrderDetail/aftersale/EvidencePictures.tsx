import type {Ref} from 'react';
import {Text} from 'react-native';
import {FieldView, FormCard} from '../../../Component/forms';
import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import * as s from '../../../style';

interface Props {
  /** The name by which `checks` finds them. */
  field: string;
  title: string;
  tip?: string;
  pictures: Picture[];
  onChange: (pictures: Picture[]) => void;
  /** Chosen and uploaded by the phone itself. */
  byHost?: boolean;
  grid?: Ref<PictureGrid>;
}
export const MOST = 5;

/** Pictures that prove what is said in a case. */
export const EvidencePictures = ({field, title, tip, grid, ...pictures}: Props) => (
  <FormCard title={title} required>
    <FieldView field={field} style={[s.pv_12, s.gap_8]}>
      {!!tip && <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>{tip}</Text>}
      <PictureGrid ref={grid} {...pictures} max={MOST} columns={5} />
    </FieldView>
  </FormCard>
);
