namespace Game.Explore;

/// Shows the player where the next errand of the land is. If he already sees that place, it leads back to his party.
public interface IExploreQuestCamera
{
    const string Scene = "ExploreScene";

    void Toggle();
}
