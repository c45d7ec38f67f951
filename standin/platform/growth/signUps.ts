/*
 * Keeps shops' applications for the platform's programmes in `world.sign_ups`, one for each member
 * and kind of material. One handler shows the stored form, the other checks a new one and stores
 * it as 'review'. From there `signUpClock` judges it by `fault`, or `decideSignUp` forces an
 * outcome. Both end in `settle`, which writes the state and tells the member.
 */
import {done, type HandlersOf, need} from '../answers';
import type {Review} from '../members/records';
import {verifiedName} from '../members/standing';
import {notify} from '../notices/notify';
import {pictureUrl} from '../pictures';
import type {Decision} from '../subject';
import {findMember, now, shopOf, world} from '../world';

/** One programme wants papers; all others look at the same photos of the shop. */
type Material = 'papers' | 'photos';
/** A shop's application for a programme of the platform, with the names of the pictures it has sent. */
export interface SignUp {
  member_id: string;
  /**
   * With the member this is the key: a new form takes the place of the earlier one for the same
   * pair.
   */
  material: Material;
  /**
   * A sent form starts as 'review'; 'none' is only the default for a member who has sent nothing.
   */
  state: Review;
  /**
   * Empty unless refused.
   */
  reason: string;
  /** Unix seconds. */
  time: number;
  /**
   * By the field's name as sent; a field with several pictures joins their names with commas.
   */
  form: Record<string, string>;
}
const signUpOf = (memberId: string, wanted: Material) =>
  world.sign_ups.find(({member_id, material}) => member_id === memberId && material === wanted);

/** Fill in, sent, signed up. */
const codes: Record<Review, number> = {none: 1, review: 2, refused: 2, passed: 3};
/**
 * The field sent, and the prefix under which it goes back: `front_img` returns as
 * `front_img_name`, `front_img_url` and `front_img_big_url`.
 */
const papers = {business_img: 'business', front_img: 'front', back_img: 'back'};
const texts = ['card_name', 'card_number', 'business_name', 'business_number'];
const shopPhotos = {store_img: 'store_big_img_url', store_environment_img: 'store_environment_big_img_url'};

export const signUpHandlers: HandlersOf = {
  special_get_new_join_info({me, text}) {
    const entry = signUpOf(me.member_id, text('type') === 'hourlyReach' ? 'papers' : 'photos');
    const {form = {}, state = 'none', reason = ''} = entry ?? {};
    // 'review' and 'refused' share `join_status` 2, so `sh_status` tells them apart: 0 while
    // waiting, 1 once refused.
    const info: Record<string, unknown> = {
      join_status: codes[state],
      sh_status: state === 'refused' ? 1 : 0,
      sh_fail_info: reason,
    };
    for (const text of texts) info[text] = form[text] ?? '';
    for (const [sent, name] of Object.entries(papers)) {
      info[`${name}_img_name`] = form[sent] ?? '';
      info[`${name}_img_url`] = info[`${name}_img_big_url`] = pictureUrl(form[sent] ?? '');
    }
    for (const [sent, big] of Object.entries(shopPhotos)) {
      const names = form[sent]?.split(',') ?? [];
      info[`${sent}_name`] = names;
      info[`${sent}_url`] = info[big] = names.map(pictureUrl);
    }
    return done(info);
  },
  special_perfect_data({me, text, params}) {
    // The programme is named differently here: `is_new` '1' leads to the papers, as `type`
    // 'hourlyReach' does when the form is loaded.
    const material = text('is_new') === '1' ? 'papers' : 'photos';
    const entry = signUpOf(me.member_id, material);
    need(shopOf(me.member_id), '请先开通店铺');
    need(entry?.state !== 'review', '资料审核中，请耐心等待');
    need(entry?.state !== 'passed', '您已报名成功');
    const wanted = material === 'papers' ? [...Object.keys(papers), ...texts] : Object.keys(shopPhotos);
    const form = Object.fromEntries(wanted.map(name => [name, String(params[name] ?? '')]));
    // A missing field became '' above and fails here, and so does a gap in a list, such as 'a,,b'.
    const isWhole = Object.values(form).every(value => value.split(',').every(Boolean));
    need(isWhole, '资料不完整，请补充后提交');
    // Only a refused entry can still be here; it goes, so that `signUpOf` finds the new one.
    world.sign_ups = world.sign_ups.filter(each => each !== entry);
    world.sign_ups.push({member_id: me.member_id, material, state: 'review', reason: '', time: now(), form});
    return done(undefined, '提交成功');
  },
};

function settle(entry: SignUp, reason: string): void {
  Object.assign(entry, {state: reason ? 'refused' : 'passed', reason});
  // Which of the others it was is not known.
  const own = entry.material === 'papers' ? {url: 'zinquo://SignUpPage'} : {};
  notify(entry.member_id, `活动报名${reason ? '未通过' : '成功'}`, reason || '客服专员将会尽快与您联系。', own);
}
/** What speaks against an application; '' when nothing does. */
function fault({member_id, material, form}: SignUp): string {
  if (material === 'papers')
    return form.card_name === verifiedName(findMember(member_id)!) ? '' : '证件与实名认证不一致，请上传本人证件';
  // Compares what was uploaded, not the names, so one picture kept under two names still counts as
  // the same.
  const [far, near] = form.store_img!.split(',').map(name => world.uploads[name] ?? name);
  return far === near ? '远景和近景门头照相同，请重新拍摄' : '';
}
/** Applications are looked at within a minute. */
export function signUpClock(): void {
  for (const entry of world.sign_ups)
    if (entry.state === 'review' && entry.time + 60 <= now()) settle(entry, fault(entry));
}
/** By member; whichever waits. */
export const decideSignUp: Decision = (id, outcome, text) => {
  const entry = world.sign_ups.find(({member_id, state}) => member_id === id && state === 'review');
  // A refusal needs some reason, since `settle` takes an empty one for a pass.
  if (entry) settle(entry, outcome === 'pass' ? '' : text || '资料不清晰，请重新上传');
};
