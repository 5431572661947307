/*
 * Maps the ids of game-created messages to their texts and rewards.
 */
using Infrastructure.Content;

namespace Game.Inbox;

public enum InboxMessageId { Survey, JoinCommunity, ArtifactInventoryFull }

/// The messages that are created by the game itself.
[Table("inbox/inbox.json")]
public sealed class InboxMessagesDataObject
{
    public IReadOnlyDictionary<InboxMessageId, InboxMessageData> inboxMessages { get; init; } = new Dictionary<InboxMessageId, InboxMessageData>();

    /// <summary>
    /// Throws if the table has no entry for the id, as with the default empty dictionary.
    /// </summary>
    public InboxMessageData GetInboxMessageData(InboxMessageId inboxMessageId) => inboxMessages[inboxMessageId];
}
