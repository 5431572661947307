using Game.Inbox;
using Game.Rewards;
using Game.Rewards.Personalized;
using Infrastructure.Cloud;
using Infrastructure.Diagnostics;

namespace Game.Cloud;

public sealed partial class FirebaseManager
{
    bool startedListening;

    /// The user whose messages are received. Stays the same until the game is restarted, so that a player who only tries another account doesn't get its
    /// messages.
    string? listeningUserId;

    public event Action<ArenaMessage>? OnArenaMessageReceived;

    public void StartListeningToUpdates()
    {
        if (startedListening || !IsDBReady || (listeningUserId ??= UserId) != UserId) return;
        startedListening = true;
        Listen(new($"messages/{listeningUserId}", "didCollect", EqualTo: "false"), uncollected =>
        {
            if (uncollected.Children() is [_, ..] inboxMessages) players.RunWhenLocalPlayerReady(_ => Deliver(inboxMessages));
        }, error =>
        {
            LogDatabaseError(error);
            startedListening = false;
        });
    }

    /// Raises OnArenaMessageReceived for a message in the player's inbox, also if only its content has changed.
    public void UpdateMessageContent(ArenaMessage message) => OnArenaMessageReceived?.Invoke(message);

    /// Raises OnArenaMessageReceived for each message in the player's inbox. One that can't be read doesn't block the others.
    void Deliver(IEnumerable<DataSnapshot> inboxMessages)
    {
        foreach (var inboxMessage in inboxMessages)
        {
            try { UpdateMessageContent(MessageOf(inboxMessage)); }
            catch (Exception e)
            {
                BugsnagWrapper.BreadcrumbException(e.Message, e,
                    new Dictionary<string, object?> { ["key"] = inboxMessage.Key, ["rawJsonValue"] = inboxMessage.Json });
            }
        }
    }

    /// Converts the server's data to a message. If a reward doesn't specify which hero or potion it is, one is chosen for this player.
    ArenaMessage MessageOf(DataSnapshot inboxMessage)
    {
        var message = BackendJsonSerializer.Read<ArenaMessage>(inboxMessage.Json!)!;
        var (rewards, refundRewards) = BackendJsonSerializer.Read<SlimArenaMessageDTO>(inboxMessage.Json!)!;
        (message.key, message.league) = (message.key ?? inboxMessage.Key, null);
        (message.rewards, message.refundRewards) = (MapRewards(rewards), MapRewards(refundRewards));
        return message;

        PlayerReward[]? MapRewards(IReadOnlyList<UnadjustedPlayerRewardDTO>? open)
            => mapper.Value.MapTo<IReadOnlyList<UnadjustedPlayerRewardDTO>?, PlayerReward[]?>(open);
    }

    sealed record SlimArenaMessageDTO(IReadOnlyList<UnadjustedPlayerRewardDTO>? rewards, IReadOnlyList<UnadjustedPlayerRewardDTO>? refundRewards);
}
