using System.Numerics;
using Game.Rewards;
using Game.Tutorials;

namespace Game.Explore;

/// Presents what happens while the player explores a land, a map on which he walks around. Doesn't give any rewards. A task completes when the player has
/// seen its animation or dialog.
public interface IExplorePresenter
{
    IExploreQuestArrow? Arrow => null;

    void ShowReward(ExploreObject at, PlayerReward reward) { }
    void AnnounceRecruit() { }

    /// Shows a speech bubble above an object. With 0 seconds it stays visible.
    void Say(ExploreObject speaker, string text, float seconds) { }

    Task TellStory(IReadOnlyList<StoryState> lines) => Task.CompletedTask;

    /// Moves an object along the path. The last point becomes its position.
    Task Walk(ExploreObject walker, IReadOnlyList<Vector2> path)
    {
        walker.Place = path[^1];
        return Task.CompletedTask;
    }

    void OpenStage(string stageId) { }
    void Leave(bool shouldOpenCampaign) { }
}

/// An implementation without any output, for simulations and tests.
public sealed class HeadlessExplorePresenter : IExplorePresenter;

/// The arrow that points at the object of the current quest. Positions are in tiles.
public interface IExploreQuestArrow
{
    void PointTo(Vector2 worldPosition);

    /// Shows or hides the arrow that points at the current quest's object on the exploration map. Hiding it also removes its target, and without a target it
    /// can't be shown.
    void SetVisible(bool isVisible);
    bool TryGetTargetPosition(out Vector2 worldPosition);
}
