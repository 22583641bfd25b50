export const STYLE = `
:root { --paper: #fff; --raised: #f5f5f5; --line: #e6e6e6; --ink: #141414; --soft: #787878; --blue: #1e9eff; --red: #dc3232; --button: #141414; --on-button: #fff; color-scheme: light; }
:root.dark { --paper: #1a1a1a; --raised: #282828; --line: #373737; --ink: #fff; --soft: #999; --blue: #1e9eff; --red: #e5604d; --button: #f5f5f5; --on-button: #141414; color-scheme: dark; }
* { box-sizing: border-box; }
body { margin: 0; padding: 16px; background: var(--paper); color: var(--ink); font: 15px/1.5 Pretendard, -apple-system, 'Apple SD Gothic Neo', 'Noto Sans KR', sans-serif; -webkit-text-size-adjust: 100%; word-break: keep-all; }
main { max-width: 720px; margin: 0 auto; display: grid; gap: 20px; }
h1, h2, p, ul, figure { margin: 0; padding: 0; }
h1 { font-size: 22px; line-height: 1.35; }
h2 { font-size: 17px; }
a { color: inherit; text-decoration: none; }
a.more { color: var(--blue); }
small, .soft { color: var(--soft); font-size: 13px; }
del { color: var(--soft); font-weight: 400; }
strong.price { font-size: 17px; }
.red { color: var(--red); }
ul { list-style: none; }
li { border-top: 1px solid var(--line); padding: 14px 0; }
li:first-child { border: 0; }
.row { display: flex; gap: 14px; align-items: center; }
.row > div { flex: 1; min-width: 0; }
.between { display: flex; justify-content: space-between; align-items: baseline; gap: 12px; }
.cover { width: 60px; border-radius: 4px; box-shadow: 0 0 0 .5px rgba(0, 0, 0, .12); display: block; }
.banner { width: 100%; border-radius: 12px; display: block; }
.grid { display: grid; grid-template-columns: repeat(auto-fill, minmax(96px, 1fr)); gap: 18px 12px; }
.grid .cover { width: 100%; margin-bottom: 8px; }
.grid a { font-size: 13px; line-height: 1.35; }
button, .button { display: block; width: 100%; border: 0; border-radius: 8px; padding: 14px; font: inherit; font-weight: 600; text-align: center; background: var(--button); color: var(--on-button); cursor: pointer; }
button.plain, .button.plain { background: var(--raised); color: var(--ink); }
button.small { width: auto; padding: 6px 12px; font-size: 13px; background: var(--raised); color: var(--ink); white-space: nowrap; }
button:disabled { opacity: .4; }
input { width: 100%; padding: 12px; font: inherit; color: inherit; background: var(--raised); border: 1px solid var(--line); border-radius: 8px; }
label { display: grid; gap: 6px; }
form { display: grid; gap: 12px; margin: 0; }
.chips { display: flex; flex-wrap: wrap; gap: 8px; }
.chips a { padding: 6px 12px; border-radius: 99px; background: var(--raised); font-size: 14px; }
.chips a.on { background: var(--button); color: var(--on-button); }
.card { background: var(--raised); border-radius: 12px; padding: 16px; display: grid; gap: 8px; }
.empty { text-align: center; color: var(--soft); padding: 72px 0; }
.prose { white-space: pre-line; }
.reading { font-size: 17px; line-height: 1.9; }
.foot { position: sticky; bottom: 0; margin: 0 -16px -16px; padding: 12px 16px 16px; background: var(--paper); border-top: 1px solid var(--line); }
body.sheet { background: transparent; min-height: 100vh; display: flex; flex-direction: column; justify-content: flex-end; padding: 0; }
/* A frame whose scheme is not that of the app around it would not be see-through. */
:root:has(body.sheet) { color-scheme: normal; }
body.sheet main { width: 100%; background: var(--paper); border-radius: 16px 16px 0 0; padding: 24px 20px; gap: 18px; }
.choice { display: flex; gap: 10px; align-items: center; border: 1px solid var(--line); border-radius: 8px; padding: 12px 14px; }
.choice:has(:checked) { border-color: var(--ink); box-shadow: inset 0 0 0 1px var(--ink); }
.choice input { width: auto; accent-color: var(--ink); }
.choice span:nth-child(2) { flex: 1; }
`;
