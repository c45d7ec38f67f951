import {PushToPage} from '../../../navigation';
import type {Question} from '../../../services/appDialog';

/** Why the platform takes no bid, by its code: what the shop is told, and where it can make that good. */
export const queueOutcomes: Record<string, {question: Question; open: (callback: () => void) => void}> = {
  '-1': {
    question: {text: '您尚未开通店铺，立即开通店铺', ok: '立即开通', cancel: '暂不开通'},
    open: callback => PushToPage('OpenShopPage', {callback}),
  },
  '-2': {
    question: {text: '您尚未缴纳诚信保证金，立即缴纳', ok: '立即缴纳', cancel: '暂不缴纳'},
    open: callback => PushToPage('HonestPlan', {callback}),
  },
  '-3': {
    question: {text: '您的竞价霸榜余额不足，请先充值', ok: '立即充值', cancel: '暂不充值'},
    open: callback => PushToPage('PopularizeBalancePage', {callback}),
  },
};
