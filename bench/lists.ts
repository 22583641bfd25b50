// Shows the page that ?page names.
const pages = import.meta.glob('./{book-grid,episode-list,store-home}.tsx');
await pages[`./${new URLSearchParams(window.location.search).get('page')}.tsx`]!();
