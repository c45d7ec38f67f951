import {useStore} from '../../../store';

/** Texts and icons of the pool's rows grow by this factor; 1.2 for members who chose the large print. */
export const useMultiple = (): number => (useStore(({zqData}) => zqData.isBigPic) ? 1.2 : 1);
