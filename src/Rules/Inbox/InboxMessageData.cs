using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Inbox;

public sealed class InboxMessageData
{
    public required string title { get; init; }

    /// The text of an inbox message, or its localization key. A name between two dollar signs, such as $name$, is a placeholder for a value that is known
    /// when the message is created.
    public required string message { get; init; }
    public IReadOnlyList<PlayerReward> rewards { get; init; } = [];

    public ArenaMessage ToArenaMessage(string key, ITimeProvider timeProvider, params IEnumerable<(string Name, string Value)> parameters) => new(key)
    {
        displayText = title.TranslateIfKey(),
        type = ArenaMessage.Types.Announcement,
        time = timeProvider.Now.toRoundedTimestamp(),
        infoPath = parameters.Aggregate(message.TranslateIfKey(), (text, value) => text.Replace($"${value.Name}$", value.Value)),
        rewards = rewards is [] ? null : [.. rewards],
    };
}
