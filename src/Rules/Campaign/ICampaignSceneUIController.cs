namespace Game.Campaign;

/// Leads to the campaign's map from anywhere.
public interface ICampaignSceneUIController
{
    /// Without a state it shows where the player goes on fighting.
    Task Show(CampaignSceneState? state = null);

    /// Enters the land of the open errands with its party. False if there is none.
    bool TryStartExploreFromCurrentZone() => false;

    /// While the player explores a land, the map stays closed.
    bool IsInExplore => false;
    Task EndExplore() => Task.CompletedTask;
}
