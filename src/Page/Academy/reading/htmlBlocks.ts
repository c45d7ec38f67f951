import {withoutPrograms} from '../../../util';

/** What an article consists of: paragraphs, and pictures that follow each other. */
export interface HyHtmlBlock {
  type?: 'text' | 'img' | (string & {});
  content?: string;
  /** Parts of the content that lead somewhere, in their order. */
  links?: {text?: string; url?: string}[];
  /** With the size that the page has given them. */
  imgs?: {width?: number; height?: number; src?: string}[];
}

/**
 * A function of a page and of who is told its blocks. It stands here as text because the phone can hand a page nothing
 * else; it is all that ever runs there.
 */
export const CUT_PAGE = `function (page, tell) {
  setTimeout(function () {
    var blocks = [];
    function picture(element) {
      return {width: element.offsetWidth, height: element.offsetHeight, src: element.src};
    }
    function link(element) {
      return {text: (element.innerText || '').trim(), url: element.href};
    }
    [].forEach.call(page.body.children, function (child) {
      var text = (child.innerText || '').trim();
      var pictures = [].map.call(child.querySelectorAll('img'), picture);
      var links = [].map.call(child.href ? [child] : child.querySelectorAll('a'), link).filter(function (each) {
        return each.text && each.url;
      });
      if (text.length > 3) blocks.push({type: 'text', content: text, links: links.length ? links : undefined});
      else if (child.src) pictures = [picture(child)];
      if (pictures.length) blocks.push({type: 'img', imgs: pictures});
    });
    if (blocks.length) tell(JSON.stringify(blocks));
  }, 100);
}`;

/**
 * The page that is cut into blocks. It may run no scripts, for an article can contain whatever its author has pasted.
 */
export const quietPage = (html: string): string =>
  `<!DOCTYPE html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><meta http-equiv="Content-Security-Policy" content="script-src 'none'; object-src 'none'; frame-src 'none'; form-action 'none'">${withoutPrograms(html)}`;
