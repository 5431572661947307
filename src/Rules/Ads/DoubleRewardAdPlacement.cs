/*
 * Lists the offers that double a reward and maps each to its advertisement's placement name. None
 * has no name and gives null, so DoubleRewards.TryOffer makes no offer.
 */
namespace Game.Ads;

/// Placements whose advertisement doubles a reward.
public enum DoubleRewardAdPlacement { None, KingsBrew, FreePack, DailyQuest }

public static class DoubleRewardAdPlacementExtensions
{
    public static string? GetAdPlacementName(this DoubleRewardAdPlacement placement) => placement switch
    {
        DoubleRewardAdPlacement.KingsBrew => AdPlacements.PLACEMENT_DOUBLE_KING_BREW,
        DoubleRewardAdPlacement.FreePack => AdPlacements.PLACEMENT_DOUBLE_FREE_PACK,
        DoubleRewardAdPlacement.DailyQuest => AdPlacements.PLACEMENT_DOUBLE_DAILY_QUEST,
        _ => null,
    };
}
