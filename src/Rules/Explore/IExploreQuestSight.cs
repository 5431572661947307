namespace Game.Explore;

/// Bound in the scene of a land: shows the player where its next errand is, and leads back to his party if he sees that already.
public interface IExploreQuestSight
{
    const string Scene = "ExploreScene";

    void Toggle();
}
