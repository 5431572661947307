namespace Game.Campaign;

/// Opens the campaign's map from any screen.
public interface ICampaignSceneUIController
{
    /// Shows the campaign. Without a state, shows the stage that the player must win next.
    Task Show(CampaignSceneState? state = null);

    /// Starts exploring the land that has open quests, with the party saved for it. False if there is no such land.
    bool TryStartExploreFromCurrentZone() => false;

    /// True while the player explores a land. The campaign's map can't be opened then.
    bool IsInExplore => false;
    Task EndExplore() => Task.CompletedTask;
}
