using Engine.Drawing;
using Game.Kit.Surfaces;
using Game.Rewards;

namespace Game.Widgets.Pictures;

/// The small icons of rewards. Gold and diamonds are drawn as a heap that depends on the amount.
public static class AllTileTypes
{
    /// The highest amounts of gold and diamonds that are shown as one piece, as a heap of two, of three and so on.
    static readonly int[] goldTiers = [250, 1000, 3000], diamondTiers = [20, 100, 250, 500, 1000];

    public static StaticSprite spriteForReward(PlayerReward reward)
    {
        var tiers = reward.rewardType switch { RewardType.gold => goldTiers, RewardType.diamond => diamondTiers, _ => [] };
        return tiers.Count(most => reward.amount > most) is > 0 and var more
            ? new ItemPile(RewardUtils.Icon(reward), more + 1) : RewardUtils.RewardToSprite(reward);
    }
}
