namespace Game.Rewards.Progressive;

/// A reward that contains other rewards, such as a chest.
public interface IContainerReward
{
    string DisplayNameLocalized { get; }
    string AnalyticsName { get; }

    /// The name of the icon for a container that hasn't been opened yet, such as a chest.
    string? ClosedSprite { get; }
    string? OpenSprite { get; }
}
