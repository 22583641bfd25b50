/**
 * Every colour is a pair for the light and the dark scheme. The address can select dark, and so can a web view that
 * darkens light pages.
 */
export const STYLE = `
:root { color-scheme: light; --paper: light-dark(#fff, #1a1a1a); --raised: light-dark(#f5f5f5, #282828); --line: light-dark(#e6e6e6, #373737); --ink: light-dark(#141414, #fff); --soft: light-dark(#666, #a5a5a5); --blue: light-dark(#0a5cd6, #5cb5ff); --red: light-dark(#c92a2a, #ff8f7d); --star: light-dark(#a35200, #ffb454); --button: light-dark(#141414, #f5f5f5); --on-button: light-dark(#fff, #141414); }
:root.dark { color-scheme: dark; }
* { box-sizing: border-box; }
body { margin: 0; min-height: 100vh; display: flex; padding: 20px 16px; background: var(--paper); color: var(--ink); font: 15px/1.5 Pretendard, -apple-system, 'Apple SD Gothic Neo', 'Noto Sans KR', sans-serif; -webkit-text-size-adjust: 100%; -webkit-tap-highlight-color: transparent; word-break: keep-all; overflow-wrap: anywhere; }
main { flex: 1; min-width: 0; max-width: 720px; margin: 0 auto; display: flex; flex-direction: column; gap: 20px; }
h1, h2, p, ul, ol, dl, dd { margin: 0; padding: 0; }
h1 { font-size: 22px; line-height: 1.35; letter-spacing: -.02em; }
h1 .soft { margin-left: 2px; font-size: 17px; font-weight: 600; }
h2 { font-size: 17px; line-height: 1.4; letter-spacing: -.01em; }
a { color: inherit; text-decoration: none; }
:focus-visible { outline: 2px solid var(--blue); outline-offset: 2px; }
small, .soft { color: var(--soft); font-size: 13px; }
del { color: var(--soft); font-size: 13px; font-weight: 400; }
svg { display: block; flex: none; }
.price { font-size: 17px; letter-spacing: -.01em; }
.red { color: var(--red); }
.blue { color: var(--blue); }
.stars { color: var(--star); letter-spacing: .08em; }
.more { display: inline-flex; align-items: center; min-height: 44px; margin: -11px 0; color: var(--blue); font-weight: 600; font-size: 14px; white-space: nowrap; }
.between { display: flex; justify-content: space-between; align-items: center; gap: 12px; }
.between > :last-child { flex: none; text-align: right; }
.sums { display: grid; gap: 6px; }
.sums .total { padding-top: 4px; font-weight: 600; }

/* Lists */
ul, ol.plain { list-style: none; }
.list > li { border-top: 1px solid var(--line); }
.list > li:first-child { border: 0; }
.list > li > .between, .list > li > .block { min-height: 56px; padding: 12px 0; }
.row { display: flex; align-items: center; gap: 4px; padding: 14px 0; }
.row .work { flex: 1; min-width: 0; display: flex; align-items: center; gap: 14px; }
.row .work > span { min-width: 0; display: grid; gap: 2px; justify-items: start; }
.row > .cover { margin-right: 10px; }
body.sheet .row { padding: 0; }
.row .title { font-weight: 500; line-height: 1.4; }
.steps { display: grid; gap: 10px; padding: 0; list-style: none; counter-reset: step; }
.steps li { display: grid; grid-template-columns: 22px 1fr; gap: 10px; counter-increment: step; }
.steps li::before { content: counter(step); height: 22px; border-radius: 99px; background: var(--button); color: var(--on-button); font-size: 12px; font-weight: 700; line-height: 22px; text-align: center; }

/* Pictures */
.cover { width: 60px; border-radius: 4px; box-shadow: 0 0 0 1px light-dark(rgb(0 0 0 / 8%), rgb(255 255 255 / 10%)); display: block; flex: none; }
span.cover { display: grid; place-items: center; aspect-ratio: 2 / 3; background: var(--raised); color: var(--red); font-weight: 700; font-size: 17px; }
.cover.large { width: 104px; }
/* Pictures keep their space while they load. */
img.cover { height: auto; }
.banner { width: 100%; border-radius: 12px; display: block; aspect-ratio: auto 2 / 1; }
.strip { display: grid; margin: 0 -16px; }
.strip img { width: 100%; display: block; }
.covers { display: flex; gap: 8px; overflow: hidden; }
/* Covers of different heights are aligned at the bottom. */
.grid { display: grid; grid-template-columns: repeat(auto-fill, minmax(100px, 1fr)); gap: 24px 12px; }
.grid a { display: grid; grid-row: span 2; grid-template-rows: subgrid; row-gap: 8px; align-items: end; font-size: 14px; line-height: 1.35; }
.grid a > :last-child { align-self: start; display: grid; gap: 2px; }
.grid .cover { width: 100%; }
@media (min-width: 600px) { .grid { grid-template-columns: repeat(auto-fill, minmax(128px, 1fr)); gap: 32px 20px; } }

/* Controls: touch targets are at least 44px high. */
button, .button { display: flex; align-items: center; justify-content: center; gap: 6px; width: 100%; min-height: 50px; border: 0; border-radius: 10px; padding: 8px 16px; font: inherit; font-weight: 600; text-align: center; background: var(--button); color: var(--on-button); cursor: pointer; }
.plain { background: var(--raised); color: var(--ink); }
.plain.blue { color: var(--blue); }
.review { display: grid; gap: 8px; padding: 14px 0; }
.review.card { padding: 16px; }
.small { width: auto; min-height: 44px; padding: 8px 14px; font-size: 14px; }
.quiet { background: none; color: var(--soft); font-weight: 500; }
.icon { width: 44px; min-height: 44px; margin-right: -12px; padding: 0; background: none; color: var(--soft); }
.danger { background: var(--red); color: var(--paper); }
button:disabled { background: var(--raised); color: var(--soft); cursor: default; }
.actions { display: grid; gap: 8px; }
.pair { display: grid; grid-template-columns: 1fr 1fr; gap: 8px; }
input, textarea, select { width: 100%; min-height: 50px; padding: 12px 14px; font: inherit; color: inherit; background: var(--raised); border: 1px solid var(--line); border-radius: 10px; resize: vertical; }
label { display: grid; gap: 6px; font-weight: 500; }
label.check { display: flex; align-items: center; gap: 10px; min-height: 44px; }
.check input { width: 20px; min-height: 20px; height: 20px; margin: 0; accent-color: var(--ink); }
form { display: grid; gap: 12px; margin: 0; }
.chips { display: flex; flex-wrap: wrap; gap: 8px; }
.chips a { display: flex; align-items: center; min-height: 44px; padding: 0 16px; border-radius: 99px; background: var(--raised); font-size: 14px; }
.chips a.on { background: var(--button); color: var(--on-button); font-weight: 600; }
details { border-top: 1px solid var(--line); }
details:first-of-type { border: 0; }
summary { display: flex; align-items: center; justify-content: space-between; gap: 12px; min-height: 56px; font-weight: 600; cursor: pointer; list-style: none; }
summary::-webkit-details-marker { display: none; }
summary svg { transform: rotate(90deg); color: var(--soft); }
[open] > summary svg { transform: rotate(-90deg); }
details p { padding: 0 0 18px; }

/* Blocks */
.card { background: var(--raised); border-radius: 12px; padding: 16px; display: grid; gap: 8px; }
a.card { align-content: center; min-height: 84px; gap: 2px; }
.person { justify-content: flex-start; gap: 14px; padding: 12px 16px; text-align: left; }
.person > b { display: grid; place-items: center; width: 40px; height: 40px; border-radius: 99px; background: var(--button); color: var(--on-button); }
.person > span { display: grid; }
.person small { font-weight: 400; }
.coupon { display: grid; grid-template-columns: 112px 1fr; min-height: 92px; border-radius: 12px; background: var(--raised); -webkit-mask: radial-gradient(circle 8px at 112px 0, #0000 98%, #000) top / 100% 51% no-repeat, radial-gradient(circle 8px at 112px 100%, #0000 98%, #000) bottom / 100% 50% no-repeat; }
.coupon > * { display: grid; align-content: center; padding: 12px 16px; }
.coupon > strong { justify-content: center; padding: 0; border-right: 1px dashed light-dark(#bbb, #5a5a5a); color: var(--red); font-size: 19px; letter-spacing: -.02em; }
.empty { flex: 1; display: flex; flex-direction: column; align-items: center; justify-content: center; gap: 16px; padding: 56px 0; text-align: center; color: var(--soft); }
.empty .button { width: auto; min-width: 160px; }
.done { display: grid; justify-items: center; gap: 14px; padding: 32px 0 8px; text-align: center; }
.done > svg { padding: 14px; width: 60px; height: 60px; border-radius: 99px; background: var(--button); color: var(--on-button); }
.prose { white-space: pre-line; }
.prose.titled::first-line { font-weight: 600; }
.reading { font-size: 17px; line-height: 1.9; }
.foot { position: sticky; bottom: 0; margin: auto -16px -20px; padding: 14px 16px 20px; background: var(--paper); border-top: 1px solid var(--line); }

/* The checkout is a sheet over the app, which stays visible. */
body.sheet { --paper: light-dark(#fff, #282828); --raised: light-dark(#f5f5f5, #373737); --line: light-dark(#e6e6e6, #4a4a4a); --soft: light-dark(#666, #b0b0b0); background: transparent; padding: 0; align-items: flex-end; }
body.sheet main { background: var(--paper); border-radius: 20px 20px 0 0; padding: 24px 20px 16px; gap: 16px; }
@media (min-width: 600px) { body.sheet { align-items: center; } body.sheet main { max-width: 420px; border-radius: 20px; } }
body.sheet .empty { padding: 40px 0; }
.choices { display: grid; gap: 8px; }
.choice { display: flex; gap: 10px; align-items: center; min-height: 52px; border: 1px solid var(--line); border-radius: 10px; padding: 10px 14px; cursor: pointer; }
.choice:has(:checked) { border-color: var(--ink); box-shadow: inset 0 0 0 1px var(--ink); }
.choice input { width: 20px; min-height: 20px; height: 20px; margin: 0; accent-color: var(--ink); }
.choice:only-child input { display: none; }
.choice span:nth-child(2) { flex: 1; }
[hidden] { display: none !important; }
`;
