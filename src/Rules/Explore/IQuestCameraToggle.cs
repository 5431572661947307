namespace Game.Explore;

/// Moves the camera to the object of the land's current quest. If that is already visible, moves back to the party.
public interface IQuestCameraToggle
{
    const string Scene = "ExploreScene";

    void Toggle();
}
