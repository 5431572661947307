using Engine.Drawing;
using Game.Kit.Surfaces;
using Game.Rewards;

namespace Game.Widgets.Pictures;

/// The picture of a reward on a small tile: the more gold or diamonds, the larger their heap.
public static class AllTileTypes
{
    /// Up to so much is one piece, two, three and so on.
    static readonly int[] goldTiers = [250, 1000, 3000], diamondTiers = [20, 100, 250, 500, 1000];

    public static StaticSprite spriteForReward(PlayerReward reward)
    {
        var tiers = reward.rewardType switch { RewardType.gold => goldTiers, RewardType.diamond => diamondTiers, _ => [] };
        return tiers.Count(most => reward.amount > most) is > 0 and var more
            ? new ItemPile(RewardUtils.Icon(reward), more + 1) : RewardUtils.RewardToSprite(reward);
    }
}
