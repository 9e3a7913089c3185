/*
 * Keeps the tabs of a host's browser and connects them with the phones that watch. A phone first
 * gets a session for a tab, then opens a stream whose path carries the session id; from there on
 * `receive` leads its texts to the matching `ViewStream`, and frames and messages go back over the
 * phone's desktop channel. Changes to the tabs are announced through the host. A view ends either
 * with a message to the phone, by `#endView`, or silently, by `#closeView`.
 */
import { randomUUID } from 'node:crypto';
import {
  decodeRemoteDesktopSignalControl,
  encodeRemoteDesktopSignalBinary,
  encodeRemoteDesktopSignalControl,
  type RemoteDesktopSignalControl,
} from '#/contracts/desktop/desktop-channel';
import {
  type BrowserViewSession,
  browserViewStreamPath,
  browserViewStreamSessionId,
} from '#/contracts/team-protocol/features/browser/browser-view';
import { encodeBrowserViewHostMessage } from '#/contracts/team-protocol/features/browser/browser-view-messages';
import type { Payload } from '../connection/payload-channel';
import type { HostState } from '../host-state';
import { Refusal } from '../refusal';
import type { BrowserTabContent } from '../sample/host-content';
import { ProfileSessions } from './profile-sessions';
import { BrowserTab } from './tab';
import { type ViewFault, ViewStream } from './view-stream';

/** A phone that looks into the browser, over a channel of its own. */
type Viewer = { send(channel: 'desktop', payload: Payload): Promise<boolean> };

type View = { phone: Viewer; stream: ViewStream };

/** The browser that the host's agents use, and the phones that look into it. */
export class Browser {
  readonly #tabs: BrowserTab[];
  /**
   * Null while no tab is open; otherwise the id of a tab in the list.
   */
  #activeTabId: string | null;
  readonly #takenByPeople = new Set<string>();
  /** Which tab each session shows. */
  readonly #sessions = new Map<string, string>();
  /** By the id of the stream. */
  readonly #views = new Map<string, View>();

  constructor(private readonly host: HostState) {
    const { tabs = [] } = host.content;
    this.#tabs = tabs.map((tab) => this.#tabOf(tab));
    this.#activeTabId = tabs[0]?.id ?? null;
  }

  get display() {
    return { tabs: this.#tabs.map(({ record }) => record), activeTabId: this.#activeTabId };
  }

  tab(tabId: string): BrowserTab {
    // Other methods rely on this lookup to turn away ids of closed tabs before they change
    // anything.
    const tab = this.#tabs.find(({ id }) => id === tabId);
    if (!tab) throw new Refusal(404, 'The tab is closed.');
    return tab;
  }

  open(tab: Omit<BrowserTabContent, 'id'>, isActive: boolean): BrowserTab {
    return this.#add(this.#tabOf({ id: randomUUID(), ...tab }), isActive);
  }

  activate(tabId: string): void {
    this.#activeTabId = this.tab(tabId).id;
    this.changed();
  }

  close(tabId: string): void {
    const tab = this.tab(tabId);
    // The views go before the tab does, so each phone hears the reason while its stream still
    // exists. A Map allows the current entry to be deleted during the walk.
    for (const [streamId, { stream }] of this.#views) {
      if (stream.tab === tab) this.#endView(streamId, 'The tab was closed.');
    }
    tab.close();
    this.#tabs.splice(this.#tabs.indexOf(tab), 1);
    // Read after the removal: of tabs a, b and c with b active, closing b makes c active. Closing
    // a tab in the background leaves the active one alone.
    if (this.#activeTabId === tabId) this.#activeTabId = this.#tabs.at(-1)?.id ?? null;
    this.changed();
  }

  changed(): void {
    this.host.tell({ type: 'browser-changed', ...this.display });
    this.host.tell({ type: 'browser-page-state-changed', ...this.pageState });
  }

  /** Where each tab can go back and forward to. */
  get pageState() {
    return { tabs: this.#tabs.map(({ id: tabId, ways }) => ({ tabId, ...ways })) };
  }

  get userControl() {
    // Goes by the open tabs, so the id of a tab closed while a person had it no longer shows up.
    const tabIds = this.#tabs.map(({ id }) => id).filter((id) => this.#takenByPeople.has(id));
    return { tabIds };
  }

  /** While a person drives a tab, its agent waits. */
  setUserControl(tabId: string, isTaken: boolean) {
    const { id } = this.tab(tabId);
    if (isTaken) this.#takenByPeople.add(id);
    else this.#takenByPeople.delete(id);
    this.host.tell({ type: 'browser-user-control-changed', ...this.userControl });
    return this.userControl;
  }

  startSession(tabId: string): BrowserViewSession {
    const id = randomUUID();
    // Stores the id only after `tab` has found it, so a session never starts on a closed tab.
    this.#sessions.set(id, this.tab(tabId).id);
    return { id, tabId, streamPath: browserViewStreamPath(id) };
  }

  endSession(sessionId: string): void {
    // Prevents new streams for this session; views already open go on until they are closed
    // themselves.
    this.#sessions.delete(sessionId);
  }

  /** A text of the desktop channel. */
  receive(phone: Viewer, text: string): void {
    const control = decodeRemoteDesktopSignalControl(text);
    const { streamId } = control;
    if (control.type === 'open') this.#openView(phone, streamId, control.path);
    else if (control.type === 'text') this.#views.get(streamId)?.stream.receive(control.data);
    else if (control.type === 'close') this.#closeView(streamId);
  }

  closeViewsOf(phone: Viewer): void {
    for (const [streamId, view] of this.#views) {
      // Silent, unlike `endViews`: this concerns one phone, recognised by being the same object.
      if (view.phone === phone) this.#closeView(streamId);
    }
  }

  /** As a host does that has something better to do. */
  endViews(reason: string): void {
    for (const streamId of [...this.#views.keys()]) this.#endView(streamId, reason);
  }

  /** Something goes wrong once in each open view. */
  spoilViews(fault: ViewFault): void {
    // Touches only the views open now; those opened later start without this fault.
    for (const { stream } of this.#views.values()) stream.faults.add(fault);
  }

  #tabOf(content: BrowserTabContent): BrowserTab {
    const { ownerAgentId, ownerThreadId } = content;
    return new BrowserTab(content, {
      // Asked for only when the tab needs a page. It comes from the sessions of the owning agent,
      // which is how agents with one profile come to share sign-ins.
      newPage: () => this.host.of(ProfileSessions).of(ownerAgentId).newPage(),
      changed: () => this.changed(),
      openedPage: async (page) => {
        // The address is read after loading, when redirects on the way have settled.
        await page.waitForLoadState();
        const tab = { id: randomUUID(), url: page.url(), ownerAgentId, ownerThreadId };
        const opened = this.#tabOf(tab);
        // Adopted before the tab is added, so that the announcement finds a tab that has its page.
        // The new tab keeps the owner of the one that opened it and becomes active.
        await opened.adopt(page);
        this.#add(opened, true);
      },
    });
  }

  #add(tab: BrowserTab, isActive: boolean): BrowserTab {
    this.#tabs.push(tab);
    if (isActive) this.#activeTabId = tab.id;
    this.changed();
    return tab;
  }

  #openView(phone: Viewer, streamId: string, path: string): void {
    const send = (control: RemoteDesktopSignalControl) =>
      void phone.send('desktop', encodeRemoteDesktopSignalControl(control));
    // A path without a session id, or with one that has ended, finds no tab and gets an error
    // instead of a view.
    const tabId = this.#sessions.get(browserViewStreamSessionId(path) ?? '');
    if (!tabId) {
      send({ type: 'error', streamId, message: 'The view has ended.' });
      return;
    }
    // Sent before the stream is created, so no frame can get ahead of it.
    send({ type: 'opened', streamId });
    // `URL` does not accept a bare path; the host name only completes it.
    const stream = new ViewStream(this.tab(tabId), new URL(path, 'http://host'), {
      // The promise is handed back so the stream can learn whether the frame went out. Texts are
      // sent without waiting.
      sendFrame: (frame) => phone.send('desktop', encodeRemoteDesktopSignalBinary(streamId, frame)),
      findFile: (id) => this.host.attachments.find(id),
      sendMessage: (message) =>
        send({ type: 'text', streamId, data: encodeBrowserViewHostMessage(message) }),
      end: (reason) => this.#endView(streamId, reason),
    });
    this.#views.set(streamId, { phone, stream });
  }

  #endView(streamId: string, message: string): void {
    const end = encodeRemoteDesktopSignalControl({ type: 'error', streamId, message });
    // Sent before closing, because `#closeView` deletes the entry that knows the phone.
    void this.#views.get(streamId)?.phone.send('desktop', end);
    this.#closeView(streamId);
  }

  #closeView(streamId: string): void {
    // An unknown id does nothing, so a view may be closed twice, as when its own end and a message
    // from the phone cross.
    this.#views.get(streamId)?.stream.close();
    this.#views.delete(streamId);
  }
}
