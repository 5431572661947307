using Engine.Drawing;
using Game.Kit.Surfaces;
using Game.Rewards;

namespace Game.Widgets.Pictures;

/// The picture of a reward on a small tile, where more gold or more diamonds make a larger heap.
public static class AllTileTypes
{
    static readonly int[] goldTiers = [250, 1000, 3000], diamondTiers = [20, 100, 250, 500, 1000];

    public static Still SpriteForReward(PlayerReward reward) => reward.rewardType switch
    {
        RewardType.gold => Heap(reward, goldTiers),
        RewardType.diamond => Heap(reward, diamondTiers),
        _ => RewardUtils.RewardToSprite(reward),
    };

    static Pile Heap(PlayerReward reward, int[] tiers) => new(RewardUtils.Icon(reward), Pieces: 1 + tiers.Count(most => reward.amount > most));
}
