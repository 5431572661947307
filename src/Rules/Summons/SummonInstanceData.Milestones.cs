using Game.Characters.Definitions;
using Game.Rewards;
using MemoryPack;

namespace Game.Summons;

/// The part with the milestones: rewards for a number of summons. After the last milestone, they start again.
public partial class SummonInstanceData
{
    [MemoryPackIgnore] public bool HasMilestoneBar => Config.milestoneRewards is [var first, ..] && TryResolveMilestoneReward(first, out _);

    /// The next milestone. If the content now has fewer milestones, starts with the first one again.
    [MemoryPackIgnore]
    public MilestoneReward? CurrentMilestone =>
        Config.milestoneRewards is { Count: > 0 } milestones ? milestones[currentMilestoneIndex < milestones.Count ? currentMilestoneIndex : 0] : null;

    /// Determines the reward of a milestone. Some milestones give shards of the featured hero, so there is no reward without one.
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

    /// Continues with the next milestone. After the last one, the remaining summons count for the first one.
    public void AdvanceMilestone()
    {
        if (Config.milestoneRewards is not { Count: > 0 } milestones) return;
        if (currentMilestoneIndex >= milestones.Count) currentMilestoneIndex = 0;
        if (++currentMilestoneIndex < milestones.Count) return;
        currentMilestoneIndex = 0;
        milestoneRewardWins -= milestones[^1].Wins;
    }
}
