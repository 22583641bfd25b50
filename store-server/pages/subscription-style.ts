/** Styles of the subscription service, added to the store's. Users without a subscription see dark pages. */
export const SUBSCRIPTION_STYLE = `
main { gap: 32px; }
.night { color-scheme: dark; --paper: #000; --raised: #1d1d1d; }
.genres { display: flex; gap: 20px; margin: -20px -16px -16px; padding: 0 16px; overflow-x: auto; scrollbar-width: none; min-height: 48px; }
.genres button { flex: none; width: auto; min-height: 48px; padding: 0; background: none; color: var(--soft); font-size: 18px; font-weight: 700; letter-spacing: -.02em; }
.genres [aria-current] { color: var(--ink); }
section { display: grid; gap: 14px; min-width: 0; }
section > small { margin-top: -12px; }

/* Book of the month, over its blurred cover */
.month { position: relative; display: grid; isolation: isolate; overflow: hidden; border-radius: 16px; padding: 24px 20px; grid-template-columns: 116px 1fr; gap: 18px; align-items: center; background: #2b2b2b; color: #fff; }
.month > .light { position: absolute; z-index: -1; inset: -30%; width: 160%; height: 160%; object-fit: cover; filter: blur(36px) brightness(.42) saturate(1.3); }
.month .cover { width: 116px; box-shadow: 0 8px 24px rgb(0 0 0 / 45%); }
.month > span { display: grid; gap: 6px; }
.month b { font-size: 21px; line-height: 1.3; letter-spacing: -.02em; }
.month small, .month p { color: rgb(255 255 255 / 82%); font-size: 13px; }
.month p { display: -webkit-box; overflow: hidden; -webkit-box-orient: vertical; -webkit-line-clamp: 3; }

.shelf { display: flex; gap: 12px; margin: 0 -16px; padding: 1px 16px; overflow-x: auto; scrollbar-width: none; scroll-padding: 16px; align-items: end; }
.shelf a { flex: none; width: 104px; display: grid; gap: 8px; font-size: 14px; line-height: 1.35; }
.shelf .cover { width: 100%; }
.shelf span:not(.cover) { height: 59px; overflow: hidden; }
.shelf small { display: block; }
.shelf b { display: -webkit-box; overflow: hidden; -webkit-box-orient: vertical; -webkit-line-clamp: 2; font-weight: 500; }
@media (min-width: 600px) { .shelf { gap: 16px; } .shelf a { width: 128px; } .month { grid-template-columns: 150px 1fr; padding: 32px; gap: 28px; } .month .cover { width: 150px; } .month b { font-size: 27px; } }

/* Page of a book */
.front { position: relative; isolation: isolate; overflow: hidden; display: grid; justify-items: center; gap: 18px; margin: -20px -16px 0; padding: 36px 24px 0; text-align: center; }
.front > .light { position: absolute; z-index: -1; inset: -20% -20% 30%; width: 140%; height: 90%; object-fit: cover; filter: blur(48px) opacity(.5); }
.front .cover { width: 152px; box-shadow: 0 12px 32px rgb(0 0 0 / 30%); }
.front > div { display: grid; gap: 4px; }
.facts { display: grid; grid-template-columns: repeat(3, 1fr); text-align: center; border-block: 1px solid var(--line); padding: 14px 0; }
.facts span { display: grid; font-weight: 600; }
.facts span + span { border-left: 1px solid var(--line); }
.facts small { font-weight: 400; }

/* Pages for users without a subscription */
.fan { display: flex; justify-content: center; align-items: end; height: 212px; margin: 0 -16px; overflow-x: clip; }
.fan .cover { width: 112px; margin: 0 -20px; transform-origin: 50% 320%; rotate: calc(var(--at) * 7deg); box-shadow: 0 8px 28px rgb(0 0 0 / 70%); }
.pitch { text-align: center; justify-items: center; gap: 10px; }
.pitch h1 { font-size: 29px; line-height: 1.28; white-space: pre-line; }
.pitch p { color: var(--soft); }
.gold { background: #e9d98d; color: #1c1705; }
.version { text-align: center; }
`;
