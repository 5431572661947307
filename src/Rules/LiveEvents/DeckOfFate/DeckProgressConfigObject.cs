using Game.Rewards;
using Infrastructure.Content;

namespace Game.LiveEvents.DeckOfFate;

/// Additional rewards for the number of cards that the player has turned in the event Deck of Fate. They are the same each time.
[Table("live-events/deck-progress.json")]
public sealed class DeckProgressConfigObject
{
    /// The rewards for certain numbers of turned cards in the event Deck of Fate, in ascending order. The last one is at the end of the progress bar.
    public IReadOnlyList<MilestoneReward> milestones { get; init; } = [];
}
