using Game.Rewards;
using Infrastructure.Content;

namespace Game.LiveEvents.DeckOfFate;

/// What so many turned cards bring besides their own prizes: the same for every deck.
[Table("live-events/deck-progress.json")]
public sealed class DeckProgressConfigObject
{
    /// In ascending order; the last stands at the end of the bar.
    public IReadOnlyList<MilestoneReward> milestones { get; init; } = [];
}
