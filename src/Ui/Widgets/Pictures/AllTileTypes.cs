using Engine.Drawing;
using Game.Kit.Surfaces;
using Game.Rewards;

namespace Game.Widgets.Pictures;

/// The small icons of rewards in the calendar of daily rewards. Gold and diamonds are drawn as a heap that depends on the amount.
public static class AllTileTypes
{
    /// Gold and diamonds are shown as a heap of icons that grows with the amount. These are the highest amounts for one icon, for two, for three and so on.
    static readonly int[] goldTiers = [250, 1000, 3000], diamondTiers = [20, 100, 250, 500, 1000];

    public static StaticSprite spriteForReward(PlayerReward reward)
    {
        var tiers = reward.rewardType switch { RewardType.gold => goldTiers, RewardType.diamond => diamondTiers, _ => [] };
        return tiers.Count(most => reward.amount > most) is > 0 and var more
            ? new ItemPile(RewardUtils.Icon(reward), more + 1) : RewardUtils.RewardToSprite(reward);
    }
}
