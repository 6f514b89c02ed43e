/** How a thing stands. The theme has the colours of each: `[data-tone]` sets `--tone` and `--tone-pale`. */
export type Tone = 'ok' | 'waiting' | 'bad' | 'neutral';

export const TONE_ICONS: Readonly<Record<Tone, string>> = {
  ok: 'check',
  waiting: 'hourglass',
  bad: 'warning',
  neutral: 'alert',
};
