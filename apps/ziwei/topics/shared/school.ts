/** Which school, and which exam, an age belongs to. */

interface SchoolStage {
  /** The last nominal age. */
  until: number;
  k: string;
  l: string;
  /** Whether an exam that decides the next school can be asked about. */
  exam: boolean;
}

const STAGES: readonly SchoolStage[] = [
  { until: 2, k: 'baby', l: '婴幼儿', exam: false },
  { until: 5, k: 'kid', l: '学龄前', exam: false },
  { until: 11, k: 'primary', l: '小学', exam: false },
  { until: 15, k: 'junior', l: '初中', exam: true },
  { until: 16, k: 'zhongkao', l: '中考', exam: true },
  { until: 18, k: 'senior', l: '高中', exam: true },
  { until: 19, k: 'gaokao', l: '高考', exam: true },
  { until: 22, k: 'daxue', l: '大学（考研／资格考）', exam: true },
  { until: 23, k: 'kaoyan', l: '考研／公考', exam: true },
  { until: 25, k: 'yanjiu', l: '研究生／公考', exam: true },
  { until: Number.POSITIVE_INFINITY, k: 'work', l: '在职考证／公考', exam: true },
];

export const examStage = (age: number | null): SchoolStage | null =>
  (age !== null && STAGES.find(({ until }) => age <= until)) || null;
