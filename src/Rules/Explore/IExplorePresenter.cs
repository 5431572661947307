using System.Numerics;
using Game.Rewards;
using Game.Tutorials;

namespace Game.Explore;

/// Shows what happens in a land. It gives no rewards. A chain that awaits a task goes on when the player has seen it.
public interface IExplorePresenter
{
    IExploreQuestArrow? Arrow => null;

    void ShowReward(ExploreObject at, PlayerReward reward) { }
    void AnnounceRecruit() { }

    /// Shows a bubble above the speaker. With 0 seconds it stays.
    void Say(ExploreObject speaker, string text, float seconds) { }

    Task TellStory(IReadOnlyList<StoryState> lines) => Task.CompletedTask;

    /// Moves the walker along these points. The last one becomes its place.
    Task Walk(ExploreObject walker, IReadOnlyList<Vector2> path)
    {
        walker.Place = path[^1];
        return Task.CompletedTask;
    }

    void OpenStage(string stageId) { }
    void Leave(bool shouldOpenCampaign) { }
}

/// Shows nothing, for lands without a screen.
public sealed class NullExplorePresenter : IExplorePresenter;

/// Points at the object of the open errand, in tiles.
public interface IExploreQuestArrow
{
    void PointTo(Vector2 worldPosition);

    /// Hiding the arrow also removes its target. It can't be shown without one.
    void SetVisible(bool isVisible);
    bool TryGetTargetPosition(out Vector2 worldPosition);
}
