
namespace Game.Ads;

/// Where an advertisement can be watched. Saves and limits go by these names.
public static class AdPlacements
{
    public const string PLACEMENT_FREE_DAILY_DIAMONDS = "freediamond";
    public const string PLACEMENT_FREE_ENERGY = "freeenergy";
    public const string PLACEMENT_DOUBLE_KING_BREW = "doublekingbrew";
    public const string PLACEMENT_DOUBLE_DAILY_QUEST = "dailyquest";
    public const string PLACEMENT_DOUBLE_FREE_PACK = "doublefreepack";
    public const string PLACEMENT_SHOP_XP_BOOST = "shopxpboost";
    public const string PLACEMENT_ARENA_REFRESH = "arenarefresh";
    public const string PLACEMENT_GUILD_SHOP_REFRESH = "guildshoprefresh";
    public const string PLACEMENT_REWARDED_OFFER = "rewardedoffer";
}
