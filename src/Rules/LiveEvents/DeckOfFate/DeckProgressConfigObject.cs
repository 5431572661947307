using Game.Rewards;
using Infrastructure.Content;

namespace Game.LiveEvents.DeckOfFate;

/// Additional rewards for the number of revealed cards. All decks use the same.
[Table("live-events/deck-progress.json")]
public sealed class DeckProgressConfigObject
{
    /// The rewards by ascending number of revealed cards. The last one is at the end of the progress bar.
    public IReadOnlyList<MilestoneReward> milestones { get; init; } = [];
}
