/*
 * Keeps a MemoryBook filed by channel, filled from the sample, and returns its memories with the
 * channel's id added. A change in the book is told as an event that carries the channel's id but
 * not the memories.
 */
import type { ChannelMemory } from '#/contracts/channels/channels';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { MemoryBook } from '../../agents/state/memory-book';
import type { HostState } from '../../host-state';
import { CHANNEL_MEMORIES } from '../../sample/memories';
import { Channels } from './channels';

/** What each channel remembers for all of its agents. */
export class ChannelMemories {
  readonly #book: MemoryBook;

  constructor(private readonly host: HostState) {
    const sample = CHANNEL_MEMORIES[host.content.name];
    this.#book = new MemoryBook(
      sample,
      () => INPUT_LIMITS.agentMemories,
      (channelId) => host.tell({ type: 'channel-memories-changed', channelId }),
    );
  }

  of(channelId: string): ChannelMemory[] {
    // Called for its check: a channel that does not exist is refused here, and the room itself is
    // not needed.
    this.host.of(Channels).room(channelId);
    return this.#book.of(channelId).map((memory) => ({ ...memory, channelId }));
  }

  add(channelId: string, text: string): ChannelMemory {
    this.host.of(Channels).room(channelId);
    return { ...this.#book.add(channelId, text), channelId };
  }

  rewrite(channelId: string, memoryId: string, text: string): ChannelMemory {
    return { ...this.#book.rewrite(channelId, memoryId, text), channelId };
  }

  remove(channelId: string, memoryId: string): void {
    this.#book.remove(channelId, memoryId);
  }

  clear(channelId: string): void {
    this.#book.clear(channelId);
  }
}
