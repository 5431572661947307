using Game.Characters.Definitions;
using Game.Rewards;
using MemoryPack;

namespace Game.Summons;

/// The part with the milestones: rewards for a number of summons. After the last milestone, they start again.
public partial class SummonInstanceData
{
    [MemoryPackIgnore] public bool HasMilestoneBar => Config.milestoneRewards is [var first, ..] && TryResolveMilestoneReward(first, out _);

    /// The next milestone of this summon, which gives a reward for a number of summons. If the content now has fewer milestones, starts with the first one
    /// again. Null for summons without milestones.
    [MemoryPackIgnore]
    public MilestoneReward? CurrentMilestone =>
        Config.milestoneRewards is { Count: > 0 } milestones ? milestones[currentMilestoneIndex < milestones.Count ? currentMilestoneIndex : 0] : null;

    /// Determines the reward that the player gets for reaching a certain number of summons. False if there is none: some milestones give shards of the
    /// event's featured hero, which isn't possible without one.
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

    /// Continues with the next reward for a number of summons. After the last one, the remaining summons count for the first one again.
    public void AdvanceMilestone()
    {
        if (Config.milestoneRewards is not { Count: > 0 } milestones) return;
        if (currentMilestoneIndex >= milestones.Count) currentMilestoneIndex = 0;
        if (++currentMilestoneIndex < milestones.Count) return;
        currentMilestoneIndex = 0;
        milestoneRewardWins -= milestones[^1].Wins;
    }
}
