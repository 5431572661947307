using System.Numerics;
using Game.Rewards;
using Game.Tutorials;

namespace Game.Explore;

/// Shows what happens in a land. It gives nothing, and a chain that awaits it goes on when it has been seen.
public interface IExploreShow
{
    IExploreQuestArrow? Arrow => null;

    void ShowReward(ExploreObject at, PlayerReward reward) { }
    void AnnounceRecruit() { }

    /// A bubble over it; for good where no seconds are given.
    void Say(ExploreObject speaker, string text, float seconds) { }

    Task TellStory(IReadOnlyList<StoryState> lines) => Task.CompletedTask;

    /// Through these points, of which the last one becomes its place.
    Task Walk(ExploreObject walker, IReadOnlyList<Vector2> path)
    {
        walker.Place = path[^1];
        return Task.CompletedTask;
    }

    void OpenStage(string stageId) { }
    void Leave(bool shouldOpenCampaign) { }
}

/// For a walk that nobody watches.
public sealed class NoExploreShow : IExploreShow;

/// Points at the object of the open errand, in tiles.
public interface IExploreQuestArrow
{
    void PointTo(Vector2 worldPosition);

    /// One that is hidden forgets its target; without a target it stays hidden.
    void SetVisible(bool isVisible);
    bool TryGetTargetPosition(out Vector2 worldPosition);
}
