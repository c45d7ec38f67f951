/*
 * Gives the VIP screens one look: bar and ground share a colour, and the bar's line is clear, so
 * they run together.
 */
import {NavBar} from '../../../Component/NavBar';
import {icon_back_white} from '../../../host/images';
import * as s from '../../../style';

const GROUND = '#1F1B18';
/** The dark ground of the VIP screens. */
export const vipGround = {backgroundColor: GROUND};

export const VipNavBar = ({title}: {title: string}) => (
  <NavBar
    title={title}
    titleColor={s.colorW}
    backgroundColor={GROUND}
    lineColor={s.colorClear}
    leftSource={icon_back_white}
  />
);
