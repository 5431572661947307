using Game.Inbox;
using Game.Rewards;
using Game.Rewards.Personalized;
using Infrastructure.Cloud;
using Infrastructure.Diagnostics;

namespace Game.Cloud;

public sealed partial class FirebaseManager
{
    bool startedListening;

    /// The user whose letters are read. It stays the same until the game restarts, so a player who only tries another account gets none of its letters.
    string? reader;

    public event Action<ArenaMessage>? OnArenaMessageReceived;

    public void StartListeningToUpdates()
    {
        if (startedListening || !IsDBReady || (reader ??= UserId) != UserId) return;
        startedListening = true;
        Listen(new($"messages/{reader}", "didCollect", EqualTo: "false"), uncollected =>
        {
            if (uncollected.Children() is [_, ..] letters) players.RunWhenLocalPlayerReady(_ => Deliver(letters));
        }, denial =>
        {
            LogDatabaseError(denial);
            startedListening = false;
        });
    }

    /// Announces a letter again with its new content.
    public void UpdateMessageContent(ArenaMessage message) => OnArenaMessageReceived?.Invoke(message);

    /// A letter that can't be read doesn't keep the others away.
    void Deliver(IEnumerable<DataSnapshot> letters)
    {
        foreach (var letter in letters)
        {
            try { UpdateMessageContent(MessageOf(letter)); }
            catch (Exception e)
            {
                BugsnagWrapper.BreadcrumbException(e.Message, e, new Dictionary<string, object?> { ["key"] = letter.Key, ["rawJsonValue"] = letter.Json });
            }
        }
    }

    /// Makes a message of a letter. Where the server leaves open which hero or potion a reward is, one is chosen for this player.
    ArenaMessage MessageOf(DataSnapshot letter)
    {
        var message = BackendJsonSerializer.Read<ArenaMessage>(letter.Json!)!;
        var (rewards, refundRewards) = BackendJsonSerializer.Read<SlimArenaMessageDTO>(letter.Json!)!;
        (message.key, message.league) = (message.key ?? letter.Key, null);
        (message.rewards, message.refundRewards) = (Chosen(rewards), Chosen(refundRewards));
        return message;

        PlayerReward[]? Chosen(IReadOnlyList<UnadjustedPlayerRewardDTO>? open)
            => mapper.Value.MapTo<IReadOnlyList<UnadjustedPlayerRewardDTO>?, PlayerReward[]?>(open);
    }

    sealed record SlimArenaMessageDTO(IReadOnlyList<UnadjustedPlayerRewardDTO>? rewards, IReadOnlyList<UnadjustedPlayerRewardDTO>? refundRewards);
}
