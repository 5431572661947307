namespace Game.Rewards.Progressive;

/// A reward that opens into others.
public interface IContainerReward
{
    string DisplayNameLocalized { get; }
    string AnalyticsName { get; }

    /// The names of its icons.
    string? ClosedSprite { get; }
    string? OpenSprite { get; }
}
