using Game.Rewards.Progressive;
using Infrastructure.Localization;

namespace Game.Explore;

/// A chest that stands in a land, as it is opened before the player's eyes.
sealed record FoundChest : IContainerReward
{
    public string DisplayNameLocalized => "Explore.Chest".Translate();
    public string AnalyticsName => "ExploreChest";
    public string ClosedSprite => "chest";
    public string OpenSprite => "chest-open";
}
