
namespace Game.Ads;

/// The names of all ad placements, which are used in saves and settings.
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

    public static IReadOnlyList<string> All { get; } =
    [
        PLACEMENT_FREE_DAILY_DIAMONDS, PLACEMENT_FREE_ENERGY, PLACEMENT_DOUBLE_KING_BREW, PLACEMENT_DOUBLE_DAILY_QUEST, PLACEMENT_DOUBLE_FREE_PACK,
        PLACEMENT_SHOP_XP_BOOST, PLACEMENT_ARENA_REFRESH, PLACEMENT_GUILD_SHOP_REFRESH, PLACEMENT_REWARDED_OFFER,
    ];

    /// Placements on screens that are open only for seconds, so their advertisements are loaded in advance.
    public static IReadOnlyList<string> Preloaded { get; } = [PLACEMENT_DOUBLE_KING_BREW, PLACEMENT_DOUBLE_DAILY_QUEST, PLACEMENT_DOUBLE_FREE_PACK];
}
