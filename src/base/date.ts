/** A date as sent by the server, or already parsed. */
type DateValue = string | number | Date;

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const NEW_FOR = 7 * DAY;

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Formats a date in the phone's time zone. An invalid date gives an empty text. */
function dateText(value: DateValue, separator: string) {
  const date = new Date(value);
  if (Number.isNaN(date.getTime())) return '';
  return [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join(separator);
}

function timeText(value: DateValue, hasSeconds: boolean) {
  const date = new Date(value);
  const parts = [date.getHours(), date.getMinutes(), ...(hasSeconds ? [date.getSeconds()] : [])];
  return parts.map(twoDigits).join(':');
}

/** Today, for analytics: 2026-03-05. */
export const getShortDateString = () => dateText(new Date(), '-');

/** The current time, for analytics: 2026-03-05 09:07:00. */
export function getDateTimeString() {
  const now = new Date();
  return `${dateText(now, '-')} ${timeText(now, true)}`;
}

/** A date for users: 2026.03.05. */
export const getDisplayShortDateString = (value: DateValue) => dateText(value, '.');

/** A date and time for users: 2026.03.05 09:07. */
export function getDisplayShortDateTimeString(value: DateValue) {
  const date = dateText(value, '.');
  return date && `${date} ${timeText(value, false)}`;
}

/** Whether an item with this registration date still gets the "new" badge. */
export const isNewer = (registered: DateValue) => Date.now() - new Date(registered).getTime() < NEW_FOR;

function spanUnits(milliseconds: number) {
  const minutes = Math.ceil(Math.max(0, milliseconds) / MINUTE);
  const units = [
    { count: Math.floor(minutes / (24 * 60)), name: '일' },
    { count: Math.floor(minutes / 60) % 24, name: '시간' },
    { count: minutes % 60, name: '분' },
  ];
  const first = units.findIndex(({ count }) => count > 0);
  return first < 0 ? ['0분'] : units.slice(first, first + 2).flatMap(({ count, name }) => (count ? `${count}${name}` : []));
}

export const TimeFormat = {
  dayInMilliseconds: DAY,

  /** Returns "2일 3시간 남음", or "2일 남음" as a label for a narrow row. */
  remainTimeText(until: DateValue, isLabel = false) {
    const left = new Date(until).getTime() - Date.now();
    if (Number.isNaN(left)) return '';
    const units = spanUnits(left);
    return `${(isLabel ? units.slice(0, 1) : units).join(' ')} 남음`;
  },

  /** Share of the waiting interval that is left before the date, from 0 to 1. */
  remainTimeDecimal(until: DateValue, intervalHours: number) {
    const share = (new Date(until).getTime() - Date.now()) / (intervalHours * HOUR);
    return Number.isNaN(share) ? 0 : Math.min(Math.max(share, 0), 1);
  },

  /** Days and hours: "1일 12시간". */
  convertHourToDayHourText: (hours: number) => (hours ? spanUnits(hours * HOUR).join(' ') : '0시간'),
};
