namespace Game.Rewards.Progressive;

/// A reward that opens into others.
public interface IContainerReward
{
    string DisplayNameLocalized { get; }
    string AnalyticsName { get; }
}
