/*
 * Draws book covers in every frame size and in the states that change their look: restricted,
 * hidden, belonging to a set, or lacking a picture. Page loads one list of books and picks from it
 * the examples for the groups. Cover fits a book's own cover size into a given frame and passes
 * both on to BookCover, while the shelf and the proportions go through VidoDevi instead.
 */
import type { CoverSize } from '#/api/resource-book';
import type { MagicBook } from '#/models/book/magic-book';
import { BookCover } from '#/ui/book/BookCover';
import { getVidoDeviCoverSize, SetBookBeltSize, ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { ProductRestrictionType, useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { VidoDevi } from '#/ui/book/VidoDevi';
import { Books, KNOWN, someBooks, VerifiedAdult } from '../books';
import { Group, Sample } from '../parts';

export const title = 'Covers';

interface Props {
  belt?: SetBookBeltSize;
  book: MagicBook;
  frame: CoverSize;
  isHidden?: boolean;
}

function Cover({ belt, book, frame, isHidden }: Props) {
  // The hook runs even when isHidden is set, since hooks must be called in the same order in each
  // render; its result is then replaced by HIDDEN_COVER.
  const restriction = useGetProductRestrictionType({ item: book });
  // Splits the answer in two: ratioType chooses how the picture is fitted, and the remaining
  // fields are the cover's size inside the frame. Any ratio but Basic uses contain, so the whole
  // picture stays visible. The wrapper keeps the full frame and aligns to its end, so a lower
  // cover stands on the bottom edge like a book on a shelf.
  const { ratioType, ...size } = getVidoDeviCoverSize({ maxCoverSize: frame, originalCoverSize: book.originalCoverSize });
  return (
    <BookCover
      borderRadius={4}
      coverUrl={book.coverUrls.xxlarge}
      isAdultsOnly={book.isAdultsOnly}
      productRestrictionType={isHidden ? ProductRestrictionType.HIDDEN_COVER : restriction}
      ratioType={ratioType}
      resizeMode={ratioType === 'Basic' ? undefined : 'contain'}
      setBookCount={book.set?.total}
      setBookBeltSize={belt}
      size={size}
      wrapperSize={frame}
      wrapperStyle={[frame, { justifyContent: 'flex-end', borderRadius: 4 }]}
    />
  );
}

const frames = Object.entries(ThumbnailTypeSize);
/**
 * This list has to yield at least one book for adults and one set, because Page picks its examples
 * from it without a fallback.
 */
const ids = [...KNOWN, ...someBooks(35, 2015)];

/** Returns one book for each cover height in the store. */
const proportionsOf = (books: readonly MagicBook[]) =>
  [...new Map(books.map(book => [book.originalCoverSize!.height, book])).values()].sort(
    (a, b) => b.originalCoverSize!.height - a.originalCoverSize!.height,
  );

export function Page() {
  return (
    <Books ids={ids}>
      {books => {
        // The assertions rely on ids containing such books. Without a match the value would be
        // undefined, and Cover would fail on reading its originalCoverSize.
        const adult = books.find(book => book.isAdultsOnly)!;
        const set = books.find(book => book.isSetBook)!;
        // Repeats one book in all frames narrower than 343; a frame of exactly 343 is left out.
        // The result appears both plain and inside VerifiedAdult, so the two groups differ only in
        // the reader's status.
        const ofFrames = (book: MagicBook, isHidden = false) =>
          frames
            .filter(([, { width }]) => width < 343)
            .map(([name, frame]) => (
              <Sample key={name} name={`${name} ${frame.width} × ${frame.height}`} width={frame.width}>
                <Cover book={book} frame={frame} isHidden={isHidden} />
              </Sample>
            ));
        // Every frame takes the next book and starts over when they run out: with 40 books, index
        // 41 gets the second one. Proportions keeps one book per cover height, the last found,
        // with the tallest first. The second cover without a picture has the first run of digits
        // in its address replaced by 0, which also gives it a key of its own.
        return (
          <>
            <Group title="On a shelf" gap={8}>
              {books.map(book => (
                <VidoDevi key={book.bookId} book={book} coverSize={ThumbnailTypeSize.Vertical} index={0} onPress={() => {}} showBadgeList />
              ))}
            </Group>
            <Group title="Every frame">
              {frames.map(([name, frame], index) => (
                <Sample key={name} name={`${name} ${frame.width} × ${frame.height}`} width={frame.width}>
                  <Cover book={books[index % books.length]!} frame={frame} />
                </Sample>
              ))}
            </Group>
            <Group title="Proportions: narrower, standard, lower">
              {proportionsOf(books).map(book => (
                <Sample key={book.bookId} name={`${book.originalCoverSize!.width} × ${book.originalCoverSize!.height}`}>
                  <VidoDevi book={book} coverSize={ThumbnailTypeSize.Vertical} index={0} onPress={() => {}} />
                </Sample>
              ))}
            </Group>
            <Group title="Adults only">{ofFrames(adult)}</Group>
            <VerifiedAdult>
              <Group title="Adults only, for a verified adult">{ofFrames(adult)}</Group>
            </VerifiedAdult>
            <Group title="Hidden by the user">{ofFrames(books[0]!, true)}</Group>
            <Group title="Sets">
              {Object.entries(SetBookBeltSize).map(([name, belt]) => (
                <Sample key={name} name={name}>
                  <Cover book={set} frame={ThumbnailTypeSize.Vertical} belt={belt} />
                </Sample>
              ))}
            </Group>
            <Group title="Without a picture">
              {['', books[0]!.coverUrls.xxlarge.replace(/\d+/, '0')].map(xxlarge => (
                <Cover
                  key={xxlarge}
                  book={{ ...books[0]!, coverUrls: { large: '', small: '', xxlarge } }}
                  frame={ThumbnailTypeSize.Vertical}
                />
              ))}
            </Group>
          </>
        );
      }}
    </Books>
  );
}
