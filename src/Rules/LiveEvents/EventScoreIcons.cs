using Infrastructure.Content;

namespace Game.LiveEvents;

/// The icons of scores, by the token of an event.
[Table("live-events/score-icons.json")]
public sealed class EventScoreIcons
{
    public IReadOnlyList<string> eventScoreSprites { get; init; } = [];
}
