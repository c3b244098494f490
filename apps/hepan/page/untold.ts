/** What stands in place of a result for those who are not of age. */
import { html } from 'lit-html';
import type { Untold } from './adults.ts';

/**
 * Also what an untouched form leads to, since both births start at the present day and today
 * doesn't count as born.
 */
const unborn = (names: string) => html`
  <section class="card untold">
    <h2>还差${names}的生日</h2>
    <p>出生日期还停在今天。把年、月、日选好，再点「开始合盘」。</p>
  </section>`;

/**
 * Says why nothing is read and where to find help, without any part of a reading.
 */
const young = (names: string) => html`
  <section class="card untold">
    <h2>${names}还没满 18 岁，这一盘先不合</h2>
    <p>合盘说的是大人的感情和婚姻，不该拿来给还在长大的人打分。喜欢一个人很正常，慢慢来，不用急着知道答案。</p>
    <p>
      要是有大人跟你谈恋爱、要你保密，或者让你做不愿意的事，那不是你的错。告诉一个信得过的大人，也可以打
      <a href="tel:12355">12355</a>，那里专门听青少年说话；有危险就打 <a href="tel:110">110</a>。
    </p>
    <p>家长想知道孩子的性子、怎么陪他，可以在 <a href="../ziwei/">紫微斗数</a> 里单独给孩子排盘。</p>
    <p class="tip">这些是中国大陆的号码；在别的地方，请拨当地的求助或报警电话。</p>
  </section>`;

/**
 * Names are joined into one phrase: 第一位 and 第二位 become 第一位和第二位.
 */
export const untoldView = ({ kind, names }: Untold) => (kind === 'unborn' ? unborn : young)(names.join('和'));
