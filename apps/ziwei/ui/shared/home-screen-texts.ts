/** Tips for people who keep the tool on an iPhone's home screen; every second piece stands out. */
export interface Tip {
  /**
   * Position decides the emphasis: show in home-screen.ts sets the pieces at indices 1, 3 and so
   * on in bold. Adding or dropping a single piece therefore moves the emphasis of those after it,
   * in that language.
   */
  pieces: readonly string[];
  close: string;
}

type Language = 'zh' | 'en' | 'ja';

/**
 * The default serves an undefined argument only. Lower-casing comes before the prefix tests, so
 * 'zh-TW' and 'ZH-cn' both give 'zh', while 'fr-FR' matches neither prefix and falls to 'en'.
 */
export const languageOf = (browser = 'zh'): Language => {
  const language = browser.toLowerCase();
  if (language.startsWith('ja')) return 'ja';
  return language.startsWith('zh') ? 'zh' : 'en';
};

export const ADD_TO_HOME: Record<Language, Tip> = {
  zh: { pieces: ['点底部 ', '分享', ' → ', '添加到主屏幕', '，以后像 App 一样全屏打开'], close: '知道了' },
  en: {
    pieces: ['Tap ', 'Share', ', then ', 'Add to Home Screen', ' — it opens like an app'],
    close: 'Got it',
  },
  ja: {
    pieces: ['', '共有', 'ボタン → 「', 'ホーム画面に追加', '」で、アプリのように全画面で使えます'],
    close: '閉じる',
  },
};

export const NEW_ICON: Record<Language, Tip> = {
  zh: {
    pieces: [
      '图标和名称有更新。请',
      '长按',
      '桌面图标删除，再用 Safari 打开本站，重新「',
      '添加到主屏幕',
      '」才会变成新图标',
    ],
    close: '知道了',
  },
  en: {
    pieces: [
      'The app icon has changed. ',
      'Press and hold',
      ' the home-screen icon, delete it, then open the site in Safari and ',
      'Add to Home Screen',
      ' again',
    ],
    close: 'Got it',
  },
  ja: {
    pieces: [
      'アイコンが更新されました。ホーム画面のアイコンを',
      '長押し → 削除',
      'してから、Safari で開き直して「',
      'ホーム画面に追加',
      '」すると反映されます',
    ],
    close: '閉じる',
  },
};
