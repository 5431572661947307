using Game.Rewards;

namespace Game.Summons;

public enum SummonBlockReason
{
    None,

    /// Another summon is in progress, so the tap is ignored.
    AlreadySummoning,

    /// The season or the event to which the summon belongs has ended, possibly while the player was looking at the results.
    IsOver,
    ArmyIsFull,
    TooFewTokens,
    NoConnection,
}

/// Performs summons, one at a time: takes the price, gives the rewards and saves before anything is shown, since the game could be closed during the
/// animation.
public interface ISummonHelper
{
    bool isSummoning { get; }

    SummonBlockReason FindBlockReason(SummonInstanceData summon, bool isMultiSummon);

    /// Performs one summon or a series. Null if that isn't possible; nothing is paid then. If it is cancelled after the server has recorded the results, the
    /// next summon gives the same ones.
    Task<SummonOutcome?> PerformSummon(SummonInstanceData summon, bool isMultiSummon, CancellationToken token);

    /// Summons a hero for his shards. Null if there aren't enough.
    SummonOutcome? PerformShardsSummon(int characterId);

    /// The text for the button that repeats the summon, which tells that the chance of the event's hero has increased. Returned only once after each
    /// increase, otherwise null.
    string? TryCreateSummonAgainButtonTooltipText(SummonInstanceData summon);
}

/// The rewards of a summon, in display order.
public sealed record SummonOutcome(IReadOnlyList<SummonedReward> Rewards)
{
    /// The ids of the heroes in this result that the player had never owned before, without duplicates.
    public IReadOnlyList<int> NewHeroIds => [.. Rewards.Where(entry => entry.IsNewHero).Select(entry => entry.Reward.itemId)];

    /// The rewards of the summon, grouped for the result screen.
    public IReadOnlyList<LabeledRewardsGroup> Groups =>
        [.. Rewards.Select(entry => new LabeledRewardsGroup([entry.Reward], false, ILabeledData.LabelType.FloatingBadge, null, entry.Label))];
}

/// A reward of a summon. HadHero is true if the player already owned the hero, IsNewHero if he has never owned him. If he gets the hero twice, only the first
/// copy is new. Label is the text of a badge on the reward, such as "Free".
public sealed record SummonedReward(PlayerReward Reward, bool IsNewHero, bool HadHero, string? Label);
