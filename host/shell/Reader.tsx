import { useEffect, useState } from 'react';
import type { LibraryEntry } from '../../store-server/control';
import { localAddress } from '../network';
import { closeBook, turnTo } from '../phone/reader';
import { askStore } from '../phone/store';
import { coverApp } from '../toolkit/back-handler';
import { openLink } from '../toolkit/linking';

function Text({ id, page }: { id: string; page: number }) {
  const [paragraphs, setParagraphs] = useState<string[]>([]);
  useEffect(() => {
    let isCurrent = true;
    const show = (text: string[]) => isCurrent && setParagraphs(text);
    askStore('text', { id, page }).then(show, () => show([]));
    return () => {
      isCurrent = false;
    };
  }, [id, page]);
  return (
    <article>
      {paragraphs.map(text => (
        <p key={text}>{text}</p>
      ))}
    </article>
  );
}

export function Reader({ book, page }: { book: LibraryEntry; page: number }) {
  useEffect(() => coverApp(closeBook), []);
  const openComments = () => void closeBook().then(() => openLink(`quvo://SerialEpisodeComments/${book.id}`));
  const isDrawn = book.isComic || book.isWebtoon;
  return (
    <section className="phone-reader" aria-label="뷰어">
      <header>
        <button aria-label="뷰어 닫기" onClick={closeBook}>
          ‹
        </button>
        <h2>{book.title}</h2>
        {book.unit === '화' && <button onClick={openComments}>댓글</button>}
      </header>
      <main>
        {page > 1 && !isDrawn ? (
          <Text id={book.id} page={page} />
        ) : (
          <img src={localAddress(page > 1 ? `${book.cover}?part=1` : book.cover)} alt="" />
        )}
        <button aria-label="이전 쪽" onClick={() => turnTo(page - 1)} />
        <button aria-label="다음 쪽" onClick={() => turnTo(page + 1)} />
      </main>
      <footer>
        <input type="range" aria-label="쪽" min={1} max={book.pages} value={page} onChange={event => turnTo(Number(event.target.value))} />
        <output>
          {page} / {book.pages}
        </output>
      </footer>
    </section>
  );
}
