namespace Game.Rewards.Progressive;

/// A reward that contains other rewards, such as a chest.
public interface IContainerReward
{
    string DisplayNameLocalized { get; }
    string AnalyticsName { get; }

    /// The names of the container's icons.
    string? ClosedSprite { get; }
    string? OpenSprite { get; }
}
