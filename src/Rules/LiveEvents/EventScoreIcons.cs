using Infrastructure.Content;

namespace Game.LiveEvents;

/// The icons for scores in the texts of events.
[Table("live-events/score-icons.json")]
public sealed class EventScoreIcons
{
    public IReadOnlyList<string> eventScoreSprites { get; init; } = [];
}
