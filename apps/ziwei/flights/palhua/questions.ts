/*
 * Answers a fixed list of questions by taking another person's palace as the life palace.
 * questionViews finds the palace of each question through pivotChecked and describes it, and
 * questionHua lists the transformations that enter it from the twelve roles. Senders are named by
 * their place counted from the question's base, in short form by roleUnderBase and in plain words
 * by whoUnderBase. A layer of time changes which natal palaces are meant, while these labels stay
 * the same.
 */
import { indexOfPalace, mainStars, PALACES, ROLES, relative } from '../../core/palaces.ts';
import type { Branch, Hua, LayerKey, LayerOption, PalaceName } from '../../core/types.ts';
import { layerWordOf } from '../zhuan/layers.ts';
import { relOf } from '../zhuan/roles.ts';
import {
  huaInto,
  type MaybeChart,
  type PivotPalace,
  palaceOfLayer,
  pivotChecked,
  ROLE_FULL,
} from './pivot.ts';
import { HUA_ACT, QUESTIONS, type Question, VIEW_WHO } from './question-rows.ts';

/** Questions about a relation or a shared venture, read from the chart as the other person sees it. */

export interface QuestionFlight {
  /**
   * The sender's role in the layer, not the name of the natal palace that holds it.
   */
  from: PalaceName;
  fromLabel: string;
  fromWho: string;
  type: Hua;
  star: string;
  ganzhi: string;
  label: string;
  say: string;
  plain: string;
}

export interface QuestionView extends Question {
  layer: LayerKey;
  layerWord: string;
  /**
   * The natal palace found, also when the view is for a layer of time.
   */
  pal: PalaceName;
  branch: Branch;
  label: string;
  ganzhi: string;
  stars: string[];
  mainStars: string[];
  hua: QuestionFlight[];
}

/** 奴之疾 for the natal 命宫 under 交友; the base itself is just 奴. */
export function roleUnderBase(fromRole: string, base: string): string {
  const [from, to] = [indexOfPalace(fromRole), indexOfPalace(base)];
  // An unknown sender or base leaves the name as it was given.
  if (from === null || to === null) return fromRole;
  return from === to ? ROLES[to] : relOf(to, from);
}

const viewWho: Readonly<Record<string, Record<PalaceName, string>>> = VIEW_WHO;

/**
 * 命宫 under 交友 is 0 - 7, wrapped to 5, so the 疾厄 entry is used: 合伙耗你的精力. A base without a table
 * falls back to the short label.
 */
const whoUnderBase = (from: PalaceName, base: PalaceName): string =>
  viewWho[base]?.[ROLE_FULL[relative(PALACES.indexOf(from), -PALACES.indexOf(base))]] ??
  roleUnderBase(from, base);

/** 在…上 goes with a matter; a person is 对 somebody. */
function actOn({ who, base }: Question, type: Hua): string {
  if (type === '忌') return `：放不下${who}，为这件事扯不清`;
  // 合伙赚到的钱 becomes 在合伙赚到的钱上, 孩子 becomes 对孩子, and 父亲对母亲 stays, since it already holds its 对.
  const where = base === '交友' ? `在${who}上` : who.includes('对') ? who : `对${who}`;
  return `：${where}${HUA_ACT[type]}`;
}

/** What enters the question's palace; every sender takes its name from the question's base. */
export function questionHua(
  chart: MaybeChart,
  question: Question,
  pivot: PivotPalace | null,
  opt?: LayerOption,
): QuestionFlight[] {
  if (!pivot) return [];
  const { label } = pivot;
  // The target is among the senders too, so its own transformations are listed as well.
  return ROLE_FULL.flatMap((from) => {
    const sender = palaceOfLayer(chart, from, opt);
    if (!sender) return [];
    const fromLabel = roleUnderBase(from, question.base);
    const fromWho = whoUnderBase(from, question.base);
    // The sender is a natal palace with its natal stem, whatever the layer; one sender can give
    // several rows, or none.
    return huaInto(sender, pivot.palace).map(({ type, star }) => ({
      from,
      fromLabel,
      fromWho,
      type,
      star,
      ganzhi: sender.ganzhi,
      label,
      say: `${fromLabel}化${type}「${star}」入${label}`,
      plain: fromWho + actOn(question, type),
    }));
  });
}

export function questionViews(chart: MaybeChart, opt: LayerOption = {}): QuestionView[] {
  const { layer = 'ben' } = opt;
  return QUESTIONS.flatMap((question) => {
    // A question without a palace is left out, so a missing chart gives an empty list.
    const pivot = pivotChecked(chart, question.base, question.role, opt);
    if (!pivot) return [];
    const { stars } = pivot.palace;
    // The note must come after the spread to replace the question's own, which can name natal
    // palaces such as 财帛 that do not hold in another layer.
    return [
      {
        ...question,
        note:
          layer === 'ben'
            ? question.note
            : `以${question.base}宫立太极，看「${question.q}」这件事落在这一层哪一宫`,
        layer,
        layerWord: layerWordOf(layer),
        pal: pivot.name,
        branch: pivot.branch,
        label: pivot.label,
        ganzhi: pivot.ganzhi,
        stars: stars.map((star) => star.name),
        mainStars: mainStars(pivot.palace),
        hua: questionHua(chart, question, pivot, opt),
      },
    ];
  });
}
