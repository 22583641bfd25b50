import {
  DeeplinkAction,
  filterLinkingNotToHandle,
  isCustomScheme,
  isDeeplink,
  isOwnScheme,
  isVorpaDeeplink,
  resolveDeeplink,
} from '#/addresses/deeplinks';
import { type ParsedUrl, parseUrl } from '#/addresses/urls';
import { entryOf } from '#/base/entry-of';
import { camelize } from '#/base/key-case';
import { Logger } from '#/base/Logger';
import { RouteName, TabBarRouteName } from '#/base/route-names';
import { LibraryBridge, OpenFrom } from '#/bridges/LibraryBridge';
import { followUser } from '#/store/late-answers';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { openOutside } from './open-outside';

/** Commands that store pages send to the app as addresses. */
const CustomUrlHost = { DOWNLOAD: 'download', READ: 'read' } as const;

type PageCommand = (params: Record<string, string | undefined>) => void;

async function tellDownload(ids: string[]): Promise<void> {
  const isSameUser = followUser();
  const books = await LibraryBridge.fetchBooks(ids);
  const isAllThere = ids.every(id => books[id]?.isDownloaded);
  if (isSameUser()) ToastHandler.showToast(isAllThere ? ToastType.AlreadyDownloaded : ToastType.DownloadStart);
}

function parseBookIds(payload = ''): string[] {
  const { bIds } = camelize<{ bIds?: unknown }>(JSON.parse(payload));
  if (!Array.isArray(bIds)) throw new Error('The payload has no list of book ids');
  return bIds.map(String);
}

async function readBook(id: string): Promise<void> {
  const isSameUser = followUser();
  const book = (await LibraryBridge.fetchBooks([id]))[id];
  if (!isSameUser()) return;
  if (book?.isStreamingAvailable || book?.isDownloaded) LibraryBridge.tryOpenBook(id, OpenFrom.DAVAVEZIZI);
  else LibraryBridge.downloadBook(id, false, true, OpenFrom.DAVAVEZIZI);
}

const commands: Record<string, PageCommand> = {
  [CustomUrlHost.DOWNLOAD]: ({ payload }) => {
    const ids = parseBookIds(payload);
    LibraryBridge.downloadBooks(ids);
    tellDownload(ids).catch(Logger.warn);
  },
  [CustomUrlHost.READ]: ({ bId }) => {
    if (!bId) throw new Error('No book to read');
    readBook(bId).catch(Logger.warn);
  },
};

/** Deep links that other sites may open too. Links with a store page's address are excluded: some buy or charge at once. */
const OPEN_TO_ALL: readonly string[] = [
  ...Object.values(TabBarRouteName),
  RouteName.ContentsHome,
  RouteName.CustomerCenter,
  DeeplinkAction.SerialHome,
];

interface Asked {
  /** Whether a store page made the request. Other sites could buy or charge without a press. */
  isAskedByStore: boolean;
  isInFront: boolean;
  /** Page for users without the sibling app. */
  fallbackUrl?: string;
  onRedirectVorpaApp: () => void;
}

/**
 * Runs a page's command or passes a deep link to the system. Returns false for other addresses, which the web view may
 * load, but true for unreadable commands.
 */
export function loadCustomUrl(url: string, { isAskedByStore, isInFront, fallbackUrl, onRedirectVorpaApp }: Asked): boolean {
  if (!isCustomScheme(url)) return false;
  let parsed: ParsedUrl;
  try {
    parsed = parseUrl(url);
  } catch {
    return true;
  }
  const command = entryOf(commands, parsed.host);
  const isOpenToAll = OPEN_TO_ALL.includes(parsed.host) && filterLinkingNotToHandle(url);
  if (!isAskedByStore && (command || (isOwnScheme(url) && !isOpenToAll))) return true;
  if (command) {
    try {
      command(camelize<Record<string, string>>(parsed.params));
    } catch (error) {
      Logger.warn(error);
    }
    return true;
  }
  if (!isDeeplink(url)) return false;
  // A second tap is ignored, since the link's screen is already open.
  if (!isInFront) return true;
  if (isVorpaDeeplink(url)) onRedirectVorpaApp();
  void openOutside(resolveDeeplink(url), fallbackUrl);
  return true;
}
