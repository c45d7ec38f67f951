/*
 * Renders an HTML string of the kind a server sends.
 */
import {HtmlArticle} from '../../src/Component/HtmlArticle';
import {imageUrl} from '../../src/host/images';
import * as s from '../../src/style';

/**
 * Mixes headings, inline colour, an image with a fixed size, a list and a link. The last line adds
 * a script element, an inline click handler and an escaped ampersand to show how each is treated.
 */
const html = `
<h2>红玫瑰的醒花步骤</h2>
<p>花材到店后先<strong>斜剪根部 2 厘米</strong>，再放入深水中<span style="color:#FB3C3F">醒花四小时</span>。</p>
<img src="${imageUrl('flowers/rose-red-11.png')}" width="340" height="200">
<ul><li>去掉水下的叶片</li><li>水里加少量保鲜剂</li><li>避开空调和阳光</li></ul>
<p>更多内容见<a href="https://m.zinquo.example/help/rose.html">养护指南</a>。</p>
<script>alert('never')</script><p onclick="alert(1)">花语：热烈的爱 &amp; 珍惜</p>`;

export default [{title: '服务器的文章，脚本不会执行', element: <HtmlArticle html={html} style={[s.bgc_w, s.p_12]} />}];
