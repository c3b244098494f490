import { isMainStar } from '../../core/main-stars.ts';
import type { Branch, PalaceName } from '../../core/types.ts';
import { type FormNote, type MaybeChart, of } from './note.ts';
import { KID_FRAME } from './palaces.ts';
import { whyIs } from './sequence.ts';
import { AUX, JI_MODE, SELFJI, SHORT } from './stars.ts';

/** The form of the palace in which a year's trouble gathers, short enough for three or four lines. */

/** What is read of a year's crux. */
export interface CruxPlace {
  branch: Branch;
  /** The year's life branch. */
  lnBranch: Branch;
  lnName: PalaceName;
  benName: PalaceName;
  /** The 忌 falls back into the palace that sent it. */
  self: boolean;
  jiStar: string;
  /** Speak to a minor. */
  kid: boolean;
}

export interface CruxShape extends Omit<FormNote, 'frame' | 'main' | 'aux'> {
  whyLine: string;
  jiLine: string;
  /** One line that says it all. */
  shape: string;
  /** The year's base line has named the star already, so only the 忌 is told. */
  shapeOnly: boolean;
}

function jiLineOf({ self, jiStar }: CruxPlace, { stars }: FormNote): string {
  if (self && SELFJI[jiStar]) return `这一块自己就卡住了：${SELFJI[jiStar]}。`;
  if (!isMainStar(jiStar)) return '';
  if (self) return `今年这块被压着，${JI_MODE[jiStar]}。`;
  // The 忌 comes from the opposite palace, whose stars an empty palace has borrowed.
  if (stars.includes(jiStar)) return `今年这一块被压得更实：${JI_MODE[jiStar]}。`;
  return `压过来的那头是${jiStar}——${JI_MODE[jiStar]}，这一块就跟着紧。`;
}

const withoutStop = (text: string): string => text.replace(/[。\s]+$/, '');

/** Clauses in one sentence; empty without any. */
const joined = (lines: readonly string[]): string => {
  const clauses = lines.map(withoutStop).filter((line) => line !== '');
  return clauses.length > 0 ? `${clauses.join('；')}。` : '';
};

export function forCrux(chart: MaybeChart, crux: CruxPlace | null | undefined): CruxShape | null {
  const note = crux?.branch == null ? null : of(chart, crux.branch, { lnName: crux.lnName });
  const [first, second] = note?.main ?? [];
  const [aux] = note?.aux ?? [];
  if (!crux || !note || !first) return null;

  const jiLine = jiLineOf(crux, note);
  const rest = { ok: note.ok, palace: note.palace, branch: note.branch, borrowed: note.borrowed };
  const why = note.main.map((star) => whyIs(chart, crux.benName, star.name)).find((found) => found !== null);
  const common = {
    ...rest,
    stars: note.stars,
    dim: '',
    whyLine: why?.text ?? '',
    jiLine,
  };

  if (jiLine !== '' && crux.branch === crux.lnBranch) {
    return {
      ...common,
      line: '',
      press: '',
      auxLine: '',
      borrowNote: '',
      text: (crux.self ? '' : '这一块就是你自己。') + jiLine,
      shape: jiLine,
      shapeOnly: true,
    };
  }

  const frame = (crux.kid && KID_FRAME[crux.lnName]) || note.frame;
  const more = second ? `；还带${second.name}，${SHORT[second.name]}` : '';
  const dim = note.dim ? '，位置不张扬' : '';
  const line = `${frame}，底子是${first.name}——${SHORT[first.name]}${more}${dim}。`;
  const auxLine = aux ? `另有${aux.name}，${AUX[aux.name]}。` : '';
  const { borrowNote, press } = note;
  return {
    ...common,
    line,
    press,
    auxLine,
    borrowNote,
    text: borrowNote + line + auxLine + common.whyLine + press + jiLine,
    shape: joined([borrowNote, line, auxLine, press]),
    shapeOnly: false,
  };
}
