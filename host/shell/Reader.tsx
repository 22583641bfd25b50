import { useEffect } from 'react';
import type { LibraryEntry } from '../../store-server/control';
import { pictureAddress } from '../network';
import { closeBook, turnTo } from '../phone/reader';
import { coverBackKey } from '../toolkit/back-handler';

export function Reader({ book, page }: { book: LibraryEntry; page: number }) {
  useEffect(() => coverBackKey(closeBook), []);
  return (
    <section className="phone-reader" aria-label="뷰어">
      <header>
        <button aria-label="뷰어 닫기" onClick={closeBook}>
          ‹
        </button>
        <h2>{book.title}</h2>
      </header>
      <main>
        <button aria-label="이전 쪽" onClick={() => turnTo(page - 1)} />
        {page === 1 ? <img src={pictureAddress(book.cover)} alt="" /> : <p>{page}쪽</p>}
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
