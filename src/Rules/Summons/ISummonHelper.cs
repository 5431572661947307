using Game.Rewards;

namespace Game.Summons;

/// What stands in the way of a summon; the screen shows the way around it.
public enum SummonBlockReason
{
    None,

    /// Another one is under way: a tap more does nothing.
    AlreadySummoning,

    /// Its season or its event has ended, perhaps while the player looked at the last guest.
    IsOver,
    ArmyIsFull,
    TooFewTokens,
    NoConnection,
}

/// Summons, one at a time: pays, gives, counts and saves before anything is shown. Whoever shows it may be cut off at any moment.
public interface ISummonHelper
{
    bool isSummoning { get; }

    SummonBlockReason FindHindrance(SummonInstanceData summon, bool isMultiSummon);

    /// Null when something stood in the way after all; nothing was paid then. Giving up after the server has been told only means that the same come next time.
    Task<SummonOutcome?> PerformSummon(SummonInstanceData summon, bool isMultiSummon, CancellationToken token);

    /// A hero for its shards; null where they don't suffice.
    SummonOutcome? PerformShardsSummon(int characterId);

    /// Once for each time that the boosted hero has become likelier: what the button for the next summon says of it.
    string? TryCreateSummonAgainButtonTooltipText(SummonInstanceData summon);
}

/// What a summon has given, in this order.
public sealed record SummonOutcome(IReadOnlyList<SummonedReward> Rewards)
{
    /// Each but once.
    public IReadOnlyList<int> NewHeroIds => [.. Rewards.Where(entry => entry.IsNewHero).Select(entry => entry.Reward.itemId)];

    /// As the result screen shows them.
    public IReadOnlyList<LabeledRewardsGroup> Groups =>
        [.. Rewards.Select(entry => new LabeledRewardsGroup([entry.Reward], false, ILabeledData.LabelType.FloatingBadge, null, entry.Label))];
}

/// New is a hero whom the player neither has nor ever had; of one who is new twice, only the first.
public sealed record SummonedReward(PlayerReward Reward, bool IsNewHero, bool HadHero, string? Label);
