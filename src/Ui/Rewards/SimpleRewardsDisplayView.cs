/*
 * Fills the row with one cell per reward, in the order of the sequence; each load first deletes
 * the cells of the previous one, so an empty sequence leaves no cells.
 */
using Engine;
using Game.Pools;

namespace Game.Rewards;

/// A row of small rewards, for the rows of a list.
public sealed class SimpleRewardsDisplayView(TemplateListItemManager<SimpleRewardCell> cells) : Component
{
    public void LoadRewards(IEnumerable<PlayerReward> rewards)
    {
        cells.DeleteAll();
        foreach (var reward in rewards) cells.CreateItem().InitWithReward(reward);
    }

    public void LoadRangedRewards(IEnumerable<RewardWithRange> rewardsWithRanges)
    {
        cells.DeleteAll();
        foreach (var reward in rewardsWithRanges) cells.CreateItem().InitWithRangedReward(reward);
    }
}
