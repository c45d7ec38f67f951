import {drawAdvert} from './adverts';
import {flowersIn} from './arrangement';
import {drawBackground} from './backgrounds';
import {drawAbstract, drawLaunch, drawLogo, drawNewcomer, drawPlaceholder} from './brand';
import {drawControl} from './controls';
import {drawEmptyState} from './emptyStates';
import {drawFlowers} from './flowers';
import {drawHowTo, drawReceiverStep, drawRoleGuide} from './guides';
import {drawIcon, drawMenuIcon} from './icons';
import {drawMark} from './marks';
import {PictureName} from './name';
import {drawAvatar, drawCourier, drawDefaultAvatar} from './people';
import {drawQrCode} from './qr';
import {drawLesson, drawProof, drawWaybill} from './scenes';
import {drawShop, drawShopLogo} from './shops';
import {drawTabIcon} from './tabIcons';

type Recipe = (name: PictureName) => string | undefined;

/** Which recipe draws which names; the first that gives a picture holds. */
const recipes: [RegExp, Recipe][] = [
  [/^(flowers|material)\//, drawFlowers],
  [/^avatars\//, drawAvatar],
  [/^couriers\//, drawCourier],
  [/^shops\//, drawShop],
  [/^lessons\//, drawLesson],
  [/^adverts\//, drawAdvert],
  [/^proof\//, drawProof],
  [/^waybill\//, drawWaybill],
  [/^logos\//, drawShopLogo],
  [/^guide\//, drawRoleGuide],
  [/^menu\//, drawMenuIcon],
  [/avatar/, drawDefaultAvatar],
  [/applaunch/, drawLaunch],
  [/newcomer_icon/, drawNewcomer],
  [/placeholder|(^|\/)(default|icon)$|default_img/, drawPlaceholder],
  [/logo$|zinquo_icon|official_icon|notice_icon_zq/, drawLogo],
  [/(^|\/)tab(bar)?_/, drawTabIcon],
  [/newbieguide/, drawReceiverStep],
  [/delivery_example|^examp/, drawFlowers],
  [/signuppage_example|mentou/, drawShop],
  [/qr_?code|erweima|ewm|2code|wxcode|_qr$|service_?page_code/, drawQrCode],
  [/./, drawControl],
  [/empty|no_?data|nocard|wujieguo|quesheng/, drawEmptyState],
  [/./, drawMark],
  [/bg(_|\d|$)|_?background|topback|_top$|(_|l)header$|bg_(left|right)$/, drawBackground],
  [/_step_\w+_(original|\d)|progress_step_\d|step_(one|two|three|four)|ai_desc|example|auth_complete/, drawHowTo],
  [/./, drawIcon],
  [/./, name => (flowersIn(name).length ? drawFlowers(name) : undefined)],
];

/** Draws the picture of this name as an SVG text: the same name always gives the same picture. */
export function drawPicture(text: string): string {
  const name = new PictureName(text);
  for (const [pattern, recipe] of recipes) {
    const picture = pattern.test(name.path) ? recipe(name) : undefined;
    if (picture) return picture;
  }
  return drawAbstract(name);
}
