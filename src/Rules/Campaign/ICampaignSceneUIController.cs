namespace Game.Campaign;

/// The way to the map, from anywhere.
public interface ICampaignSceneUIController
{
    /// Without a wish it shows where the fight goes on.
    Task Show(CampaignSceneState? state = null);

    /// Into the land to which the open errands belong, with its party. False where there is none.
    bool TryStartExploreFromCurrentZone() => false;

    /// Meanwhile the map stays shut.
    bool IsInExplore => false;
    Task EndExplore() => Task.CompletedTask;
}
