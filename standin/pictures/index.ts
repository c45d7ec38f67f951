/*
 * Turns a picture name into SVG text by trying an ordered list of recipes. The name is parsed
 * once, its path is tested against each pattern in turn, and a matching recipe either returns a
 * picture or passes by returning undefined. The first picture ends the search, and an abstract one
 * is drawn when nothing answers. The order of the rows therefore decides the result as much as the
 * patterns do.
 */
import {drawAdvert} from './adverts';
import {flowersIn} from './arrangement';
import {drawBackground} from './backgrounds';
import {drawAbstract, drawLaunch, drawLogo, drawNewcomer, drawPlaceholder, drawSignIn} from './brand';
import {drawCampaign} from './campaign';
import {drawCard} from './cards';
import {drawControl} from './controls';
import {drawDocument} from './documents';
import {drawEmptyState} from './emptyStates';
import {drawFlowers} from './flowers';
import {drawExplained, drawHowTo, drawReceiverStep, drawRoleGuide} from './guides';
import {drawHead} from './heads';
import {drawGivenIcon, drawIcon, drawMenuIcon} from './icons';
import {drawLettered} from './lettering';
import {drawMark} from './marks';
import {drawMicroStore} from './microStore';
import {PictureName} from './name';
import {drawOrnament} from './ornaments';
import {drawPaymentSign} from './payments';
import {drawAvatar, drawCourier, drawDefaultAvatar} from './people';
import {drawPrinter} from './printer';
import {drawQrCode} from './qr';
import {drawLesson, drawProof} from './scenes';
import {drawShop, drawShopLogo} from './shops';
import {drawTabIcon} from './tabIcons';

/**
 * Returning undefined means "not mine" and sends the name on to later rows, so a recipe may stand
 * behind a broad pattern as long as it declines names it does not know.
 */
type Recipe = (name: PictureName) => string | undefined;

/** Pictures that are known by their whole file name; entries of menus are not among them. */
const named: Recipe[] = [drawLettered, drawCard, drawOrnament, drawPaymentSign, drawExplained, drawHead, drawGivenIcon];

/** Which recipe draws which names; the first that gives a picture holds. */
const recipes: [RegExp, Recipe][] = [
  // Good pictures of a florist, as examples.
  [/hy_icon_default_head|hy_edit_avatar/, drawAvatar],
  ...named.map((recipe): [RegExp, Recipe] => [/^(?!menu\/)/, recipe]),
  [/^(flowers|material)\//, drawFlowers],
  [/corvaneunion|cv_join_festival/, drawCampaign],
  [/nkd_example$/, drawMicroStore],
  [/^avatars\//, drawAvatar],
  [/^couriers\//, drawCourier],
  [/^shops\//, drawShop],
  [/^lessons\//, drawLesson],
  [/^adverts\//, drawAdvert],
  [/^miji-banner/, () => drawAdvert(new PictureName('adverts/top-red-1~爆单宝典|照着做，订单自己来'))],
  [/^proof\//, drawProof],
  [
    /^(documents|waybill)\/|zinquo_(yyzz|jyxk)$|^(invoice_example|digital_invoice_\w+)$|^shopdetailpage_certificate$|^diploma/,
    drawDocument,
  ],
  [/^logos\//, drawShopLogo],
  [/^guide\//, drawRoleGuide],
  [/^menu\/badge-/, drawLettered],
  [/^menu\//, drawMenuIcon],
  [/avatar|teacher-default/, drawDefaultAvatar],
  [/printer_(white|pink|black)$|print_header_icon$/, drawPrinter],
  [/applaunch/, drawLaunch],
  [/newcomer_icon/, drawNewcomer],
  [/home_sign_logo/, drawSignIn],
  [/placeholder|(^|\/)(default|icon)$|default_img/, drawPlaceholder],
  [/logo(_\d+)?$|zinquo_icon|notice_icon_zq/, drawLogo],
  [/(^|\/)tab(bar)?_/, drawTabIcon],
  [/newbieguide/, drawReceiverStep],
  [/delivery_example|^examp/, drawFlowers],
  [/signuppage_example|mentou/, drawShop],
  [/qr_?code|erweima|ewm|2code|wxcode|_qr$|service_?page_code/, drawQrCode],
  [/./, drawControl],
  [/empty|no_?data|nocard|wujieguo|quesheng/, drawEmptyState],
  [/./, drawMark],
  [/bg(_|\d|$)|_?background|topback|_top$|(_|l)header$|bg_(left|right)$/, drawBackground],
  [/_step_\w+_(original|\d)|progress_step_\d|step_(one|two|three|four)|example|goods_info/, drawHowTo],
  [/./, drawIcon],
  [/./, name => (flowersIn(name).length ? drawFlowers(name) : undefined)],
];

/** Draws the picture of this name as an SVG text: the same name always gives the same picture. */
export function drawPicture(text: string): string {
  const name = new PictureName(text);
  // Narrow rows must stay ahead of broad ones. The path "menu/badge-new" skips the named recipes
  // through their negative lookahead, then meets the badge row before the general menu row, which
  // would otherwise give it a tile.
  for (const [pattern, recipe] of recipes) {
    // The patterns carry no g flag and must stay so: with it, test() would remember lastIndex
    // between calls, and the same name could match once and miss the next time.
    const picture = pattern.test(name.path) ? recipe(name) : undefined;
    // The check is for truthiness, so an empty string counts as no picture, just like undefined.
    if (picture) return picture;
  }
  // An empty path can also end up here, because the catch-all pattern /./ needs at least one
  // character.
  return drawAbstract(name);
}
