using Infrastructure.Localization;

namespace Game.Rewards.Progressive;

/// A container whose rewards are given in a fixed order instead of randomly, so that the player gets all of them over time.
public sealed record ProgressiveRewardDefinition : IContainerReward
{
    public int id { get; init; }
    public string name { get; init; } = "";
    public string analyticsName { get; init; } = "";
    public string description { get; init; } = "";
    public string? hexSprite { get; init; }
    public string? bubbleSprite { get; init; }
    public string? ClosedSprite { get; init; }
    public string? OpenSprite { get; init; }
    public IReadOnlyList<PlayerReward> rewards { get; init; } = [];

    /// All rewards in this container, except for characters that aren't part of the game yet.
    public IEnumerable<PlayerReward> Rewards => rewards.Where(reward => reward.AsCharacterBaseData is not { IsSupported: false });

    public string DisplayNameLocalized => name.Translate();
    public string AnalyticsName => analyticsName;
}
