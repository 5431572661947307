using Game.Characters.Definitions;
using Game.Rewards;
using MemoryPack;

namespace Game.Summons;

/// Prizes for many summons: a ladder that begins again after its last step.
public partial class SummonInstanceData
{
    [MemoryPackIgnore] public bool HasMilestoneBar => Config.milestoneRewards is [var first, ..] && TryResolveMilestoneReward(first, out _);

    /// The next one to be won. A ladder that has become shorter since begins again.
    [MemoryPackIgnore]
    public MilestoneReward? CurrentMilestone =>
        Config.milestoneRewards is { Count: > 0 } ladder ? ladder[currentMilestoneIndex < ladder.Count ? currentMilestoneIndex : 0] : null;

    /// Some pay in shards of whoever is featured: there is nothing to pay while nobody is.
    public bool TryResolveMilestoneReward(MilestoneReward? milestone, out PlayerReward? reward) =>
        TryResolveMilestoneReward(milestone, IsHeroPoolAvailable ? FeaturedHero : null, out reward);

    public static bool TryResolveMilestoneReward(MilestoneReward? milestone, CharacterBaseData? featuredHero, out PlayerReward? reward)
    {
        reward = milestone switch
        {
            { Reward: { amount: > 0 } shards, IsFeaturedHeroShards: true } when featuredHero is { IsShardCharacter: true } =>
                PlayerReward.PlayerShardReward(featuredHero.id, shards.amount),
            { IsFeaturedHeroShards: true } => null,
            _ => milestone?.Reward,
        };
        return reward != null;
    }

    /// To the next step. What was summoned beyond the last one counts for the first again.
    public void AdvanceMilestone()
    {
        if (Config.milestoneRewards is not { Count: > 0 } ladder) return;
        if (currentMilestoneIndex >= ladder.Count) currentMilestoneIndex = 0;
        if (++currentMilestoneIndex < ladder.Count) return;
        currentMilestoneIndex = 0;
        milestoneRewardWins -= ladder[^1].Wins;
    }
}
