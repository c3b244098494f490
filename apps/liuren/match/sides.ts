/** Who plays: two team names, where the question gives them. */
import { simplified } from '../../shared/simplified.ts';

const VERSUS = /([a-z][\w.]{0,15})\s*(?:vs\.?|对阵|对战|和|与|对|打|碰)\s*([a-z][\w.]{0,15})/i;

/** Formats, games and small words that stand where a name could. */
const NO_TEAM = /^(?:bo\d|lol|csgo|cs2|cs|dota2?|fps|pvp|game|gank|rank|the|an?)$/i;

export interface Teams {
  /** The asker's. */
  a: string;
  b: string;
}

export function teamsOf(question: string): Teams | null {
  const [, a = '', b = ''] = VERSUS.exec(simplified(question)) ?? [];
  if (!a || NO_TEAM.test(a) || NO_TEAM.test(b) || a.toLowerCase() === b.toLowerCase()) return null;
  return { a, b };
}

/** Puts the teams' names where a text speaks of the two sides. */
export const withTeams = (text: string, teams: Teams | null): string =>
  teams ? text.replace('我方', () => teams.a).replace('对方', () => teams.b) : text;
