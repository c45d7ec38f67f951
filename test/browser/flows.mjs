// What a person does in the browser. Each flow gets a fresh page; anything thrown in the page fails it.
import {readdirSync, readFileSync} from 'node:fs';
import {fileURLToPath} from 'node:url';

/**
 * Takes the last match because a text can stand in the document more than once. A string must be
 * the whole text of the element; a regular expression may match a part.
 */
const tap = (page, text) => page.getByText(text, {exact: true}).last().click();
const sees = (page, text) => page.getByText(text).last().waitFor();
/** Longer than two taps that count as one. */
const GAP = 550;

const areas = fileURLToPath(new URL('../../src/Page/', import.meta.url));
/**
 * Reads the route names out of the source: a line indented by two spaces such as HonestPlan: lazy(
 * gives HonestPlan. A route written in another shape is not found and so not opened.
 */
const routes = readdirSync(areas).flatMap(area => {
  try {
    return [...readFileSync(`${areas}${area}/routes.ts`, 'utf8').matchAll(/^ {2}(\w+): (?:lazy|screen)\(/gm)].map(
      ([, name]) => name,
    );
  } catch {
    return [];
  }
});

const examples = readdirSync(new URL('../../web/components/', import.meta.url)).map(file => file.replace('.tsx', ''));

async function logIn(page, address) {
  // Runs before the page's own scripts at each load, so the app finds a login and granted
  // permissions when it starts, after a reload as well.
  await page.addInitScript(() => {
    localStorage.setItem('phone.login', '{"member_id":"10001","account_id":""}');
    localStorage.setItem('phone.permissions', '{"1":true,"2":true,"3":true,"4":true,"5":true}');
  });
  await page.goto(`${address}?ikey=1`);
  await sees(page, '附近新订单');
}

/**
 * The route at index at goes to part at % 3, so routes 0, 3 and 6 share the first part. The parts
 * are flows of their own and run side by side.
 */
const PARTS = 3;
async function openAll(page, address, names) {
  await logIn(page, address);
  // The address of this picture is built from the host's settings when the screen's file is read.
  await page.getByRole('button', {name: '预览'}).evaluate(button => {
    const urls = [...button.querySelectorAll('*')].map(box => getComputedStyle(box).backgroundImage);
    const picture = new Image();
    // The list of backgrounds turns into one text here. Without a picture exec gives null, and an
    // address that loads no picture makes decode reject; either ends the flow.
    picture.src = /url\("(.*)"\)/.exec(urls)[1];
    return picture.decode();
  });
  const broken = [];
  for (const name of names) {
    // isNotSingle is needed because the screens follow each other within the half second in which
    // a second opening is otherwise taken for a double tap.
    await page.evaluate(url => globalThis.host.opens({url}), `zinquo://${name}?isNotSingle=1`);
    await page.waitForTimeout(250);
    if (await page.getByText('页面出了点问题').count()) broken.push(name);
    // The code that leads back to the main tabs from anywhere.
    await page.evaluate(() => globalThis.host.opens({ikey: 4014}));
  }
  // An empty list fails too: if the pattern for routes matched nothing, the flow would otherwise
  // pass without opening a screen.
  if (!names.length || broken.length) throw new Error(`Broken: ${broken}`);
}

export const flows = {
  async 'the first start: consent, login by the sheet, and a reload that keeps both'(page, address) {
    await page.goto(`${address}?fresh`);
    await tap(page, '同意');
    await tap(page, '不允许');
    await tap(page, '立即登录');
    await tap(page, /苔与云雀/);
    await sees(page, '附近新订单');
    await page.reload();
    await tap(page, /跳过/);
    await sees(page, '首页');
    // Asked only once the home tab is in sight; earlier, the missing button would prove nothing.
    if (await page.getByText('立即登录').count()) throw new Error('The login was lost');
  },

  async 'the back button closes one screen, and a second window logs in for itself'(page, address) {
    await page.goto(`${address}?fresh`);
    await tap(page, '同意');
    await tap(page, '不允许');
    await tap(page, '立即登录');
    await page.getByLabel('登录 苔与云雀', {exact: true}).click();
    await sees(page, '附近新订单');
    await page.getByText('更多', {exact: true}).first().click();
    await page.waitForTimeout(GAP);
    await page.goBack();
    await sees(page, '附近新订单');
    const other = await page.context().newPage();
    // A page of the same context shares localStorage with the first but has a sessionStorage of
    // its own, which lets the two windows hold different logins.
    await other.goto(`${address}?login`);
    await tap(other, '立即登录');
    await other.getByLabel('登录 纸鸢三月', {exact: true}).click();
    await other.waitForTimeout(GAP);
    const members = await Promise.all([page, other].map(one => one.evaluate(() => host.currentLogin()?.member_id)));
    if (`${members}` !== '10001,10002') throw new Error(`The windows share a login: ${members}`);
  },

  async 'two windows that act at once lose nothing, also when one closes'(page, address) {
    await logIn(page, address);
    const other = await page.context().newPage();
    // Makes this window member 10002, while logIn has stored 10001 in the localStorage that both
    // windows share.
    await other.addInitScript(() => sessionStorage.setItem('phone.windowLogin', '{"member_id":"10002"}'));
    await other.goto(`${address}?ikey=1`);
    await sees(other, '附近新订单');
    const inBoth = work => Promise.all([page, other].map(work));
    const openSettings = one => one.evaluate(() => globalThis.host.opens({url: 'zinquo://MessagePushSettingPage'}));
    const names = ['指派订单提醒', '订单状态提醒', '售后提醒', '发票提醒', '平台公告'];
    await inBoth(openSettings);
    const isOff = (one, name) => one.getByRole('switch', {name, checked: false}).waitFor();
    for (const name of names) {
      await inBoth(one => one.getByRole('switch', {name}).click());
      const sure = '仍要关闭';
      await inBoth(one => one.getByText(sure).waitFor());
      await page.waitForTimeout(GAP);
      // Clicks from inside the page, without Playwright's wait for a steady and uncovered button,
      // so the clicks of both windows fall close together.
      await inBoth(one => one.getByText(sure).evaluate(button => button.click()));
      // The switch turns with what the platform then says.
      await inBoth(one => isOff(one, name));
      await page.waitForTimeout(GAP);
    }
    await other.close();
    // With the second window gone, the first logs in as either member and reads what was kept
    // after a reload: five switches for each, ten in all. A change that one window wrote over
    // shows up as a switch that is still on.
    for (const member of ['10001', '10002']) {
      await page.evaluate(id => globalThis.host.logIn(id), member);
      await page.reload();
      await sees(page, '附近新订单');
      await openSettings(page);
      await page.getByRole('switch', {name: names[0]}).waitFor();
      for (const name of names)
        await isOff(page, name).catch(() => {
          throw new Error(`${member} has switched off ${name}, and it is on`);
        });
    }
  },

  async 'pages beside the one in front stay as they are beneath another screen'(page, address) {
    await logIn(page, address);
    await page.evaluate(() => globalThis.host.opens({url: 'zinquo://OrderInvoiceManagePage'}));
    await tap(page, '按时间');
    await tap(page, '按经销商');
    await tap(page, '重新索要');
    await tap(page, '待受理');
    await sees(page, '发票跟进');
    await page.waitForTimeout(GAP);
    await page.goBack();
    await page.getByRole('tab', {name: '待开票'}).click();
    // Clicks the choice made before the other screen came. If the page had lost it, the text would
    // not be there and the click would time out after five seconds.
    await page.getByText('按经销商', {exact: true}).click({timeout: 5000});
  },

  async 'whoever has just registered stays logged in over a reload while another window has the world'(page, address) {
    await page.goto(`${address}?fresh`);
    await tap(page, '同意');
    await tap(page, '不允许');
    await tap(page, '立即登录');
    await page.getByLabel('手机号').fill('13900001234');
    await tap(page, '注册');
    const member = () => page.evaluate(() => globalThis.host.currentLogin()?.member_id);
    await page.waitForFunction(() => globalThis.host.currentLogin());
    const registered = await member();
    const other = await page.context().newPage();
    // A picture of the same origin opens the same IndexedDB without starting the app in this
    // window.
    await other.goto(`${address}pictures/app_img/zinquo-logo.png`);
    await other.evaluate(
      () =>
        new Promise(resolve => {
          indexedDB.open('platform').onsuccess = ({target: {result}}) => {
            const store = result.transaction('world', 'readwrite').objectStore('world');
            // An IndexedDB transaction lives as long as its callbacks make new requests. Each get
            // therefore starts the next, and while this readwrite transaction lasts, others on the
            // world store must wait.
            const hold = () => {
              resolve();
              if (!globalThis.isFree) store.get('version').onsuccess = hold;
            };
            hold();
          };
        }),
    );
    await page.reload();
    await tap(page, /跳过/);
    await page.getByRole('tablist').waitFor();
    // Once the flag is set, the next callback makes no request, the transaction ends and the
    // reloaded page gets its turn.
    await other.evaluate(() => {
      globalThis.isFree = true;
    });
    await sees(page, '附近新订单');
    if (!registered || (await member()) !== registered) throw new Error('The login was lost');
  },

  async 'the back key works on from within a web page: to its page before, then back to the app'(page, address) {
    await logIn(page, address);
    await page.getByText('进店管理', {exact: true}).first().click();
    const inside = page.frameLocator('iframe').first();
    await inside.getByText('商品管理', {exact: true}).click();
    await inside.getByText('一心一意').waitFor();
    // The first Escape goes back within the frame, to the page that shows 营销服务; the second, after
    // GAP, leaves the web page for the app.
    await page.keyboard.press('Escape');
    await inside.getByText('营销服务').waitFor();
    await page.waitForTimeout(GAP);
    await page.keyboard.press('Escape');
    await page.getByText('进店管理', {exact: true}).first().click();
  },

  async 'a web page that is turned to without a line is there as soon as the line is back'(page, address) {
    await logIn(page, address);
    const turnLine = isOn => page.evaluate(isOn => globalThis.host.setOnline(isOn), isOn);
    await page.getByText('进店管理', {exact: true}).first().click();
    const inside = page.frameLocator('iframe').first();
    await inside.getByText('商品管理', {exact: true}).waitFor();
    await turnLine(false);
    await inside.getByText('店铺数据', {exact: true}).click();
    await inside.getByText('网络连接失败，请检查网络').waitFor();
    await turnLine(true);
    // No tap comes between the return of the line and this check, so the page has to load again by
    // itself.
    await inside.getByText('在售商品').waitFor();
  },

  ...Object.fromEntries(
    Array.from({length: PARTS}, (_, part) => [
      `every screen opens in the seeded world, part ${part + 1} of ${PARTS}`,
      (page, address) =>
        openAll(
          page,
          address,
          routes.filter((_, at) => at % PARTS === part),
        ),
    ]),
  ),

  async 'the line under a tab follows it when counts make the tabs before it wider'(page, address) {
    await logIn(page, address);
    const turnLine = isOn => page.evaluate(isOn => globalThis.host.setOnline(isOn), isOn);
    // Without a line the tab is chosen before the counts are known; once it is back, 待处理(1) is
    // wider than 待处理 and pushes the chosen tab aside.
    await turnLine(false);
    await page.evaluate(() => globalThis.host.opens({url: 'zinquo://MyFeedbackPage'}));
    await tap(page, '处理中');
    await turnLine(true);
    await sees(page, '待处理(1)');
    await page.waitForTimeout(GAP);
    const off = await page.getByRole('tab', {name: '处理中'}).evaluate(tab => {
      const middle = element => {
        const {left, width} = element.getBoundingClientRect();
        return left + width / 2;
      };
      // A tab from 100 to 160 and a line from 120 to 140 both have their middle at 130, which
      // gives 0. The line must stay the last child of the tab's grandparent to be found.
      return middle(tab) - middle(tab.parentElement.parentElement.lastElementChild);
    });
    if (Math.abs(off) > 1) throw new Error(`The line is off by ${off}`);
  },

  async 'every shared dialog opens, and the back key closes it'(page, address) {
    const open = page.locator('[aria-modal=true]');
    for (const name of examples.filter(name => /(Modal|Sheet|Dialog|Chooser)$/.test(name))) {
      await page.goto(`${address}?components=${name}`);
      const buttons = page.locator(`section#${name}`).getByRole('button');
      await buttons.first().waitFor();
      for (const button of await buttons.all()) {
        await button.click();
        await open.waitFor();
        await page.keyboard.press('Escape');
        await open.waitFor({state: 'detached'}).catch(() => {
          throw new Error(`${name} stays open`);
        });
        await page.waitForTimeout(GAP);
      }
    }
  },

  async 'a double tap on a button of a dialog reaches nothing of what lay beneath'(page, address) {
    await page.goto(`${address}?components=CommonAlertModal`);
    await page.locator('section#CommonAlertModal').getByRole('button').first().click();
    await page.evaluate(() => {
      globalThis.taps = 0;
      // Registered for the capture phase at the document, so a click counts even if an element
      // further in stops it. The busy loop holds the page's thread, and the second tap has to
      // queue meanwhile.
      const count = () => {
        globalThis.taps++;
        // A slow phone is still at the first tap when the second comes.
        for (const start = performance.now(); performance.now() - start < 600; );
      };
      document.addEventListener('click', count, true);
    });
    const ok = page.locator('[aria-modal=true]').getByRole('button').last();
    await page.waitForTimeout(GAP);
    const {x, y, width, height} = await ok.boundingBox();
    const finger = await page.context().newCDPSession(page);
    const start = Date.now() / 1000;
    // Sent without waiting for one another, as the stalled page could hold back the answers. The
    // timestamps stand 20 ms apart, at 0, 0.02, 0.04 and 0.06 seconds, and clickCount marks the
    // second pair as a double click.
    await Promise.all(
      ['mousePressed', 'mouseReleased', 'mousePressed', 'mouseReleased'].map((type, at) => {
        const clickCount = at < 2 ? 1 : 2;
        const place = {x: x + width / 2, y: y + height / 2, button: 'left', clickCount};
        return finger.send('Input.dispatchMouseEvent', {type, timestamp: start + at / 50, ...place});
      }),
    );
    await page.locator('[aria-modal=true]').waitFor({state: 'detached'});
    const taps = await page.evaluate(() => globalThis.taps);
    if (taps !== 1) throw new Error(`${taps} taps came through`);
  },

  async 'keys and fingers move the wheel and the picture, never what lies around them'(page, address) {
    const press = async (section, name) => {
      await page.goto(`${address}?components=${section}`);
      await page.locator(`section#${section}`).getByRole('button', {name}).click();
    };
    const open = page.locator('[aria-modal=true]');

    await press('DateTimeWheelModal', '选择日期');
    await page.waitForTimeout(GAP);
    for (let at = 0; at < 11; at++) await page.keyboard.press('Tab');
    const scrolled = await open.evaluate(sheet => [...sheet.querySelectorAll('*')].some(({scrollTop}) => scrollTop));
    if (scrolled) throw new Error('The wheel shows another entry than the chosen one');
    await page.keyboard.press('Escape');
    await page.waitForTimeout(GAP);

    await press('ImagePagerModal', '一张图片');
    const picture = open.locator('img').first();
    const before = await picture.boundingBox();
    const fingers = await page.context().newCDPSession(page);
    // Each number is the x of one finger, and its place in the list is the finger's id, which must
    // stay the same between events. No numbers mean that no finger is left, as touchEnd needs.
    const touch = (type, ...xs) =>
      fingers.send('Input.dispatchTouchEvent', {type, touchPoints: xs.map((x, id) => ({x, y: 400, id}))});
    await touch('touchStart', 150, 220);
    // The fingers start 70 apart, at 150 and 220, and end 270 apart, at 50 and 320. That is nearly
    // four times as far, so the check for twice the width leaves some room.
    for (let way = 10; way <= 100; way += 10) await touch('touchMove', 150 - way, 220 + way);
    await touch('touchEnd');
    const after = await picture.boundingBox();
    const zoom = await page.evaluate(() => visualViewport.scale);
    // A scale other than 1 means that the browser has zoomed the whole page instead of the
    // picture.
    if (zoom !== 1 || after.width < before.width * 2) throw new Error('Two fingers did not magnify the picture');
  },
};
