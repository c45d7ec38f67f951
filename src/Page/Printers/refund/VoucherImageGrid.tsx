import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import * as s from '../../../style';

const MOST = 4;

/** The names of the pictures, as the servers take them; undefined without pictures. */
export const voucherNames = (vouchers: readonly Picture[]) => vouchers.map(({name}) => name).join(',') || undefined;

interface Props {
  vouchers: readonly Picture[];
  onChange: (vouchers: Picture[]) => void;
}
/** Pictures that prove something; the phone uploads them as they are chosen. */
export const VoucherImageGrid = ({vouchers, onChange}: Props) => (
  <PictureGrid
    byHost
    max={MOST}
    columns={3}
    pictures={vouchers}
    onChange={onChange}
    addText="上传凭证"
    style={s.pv_12}
  />
);
