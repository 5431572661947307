using System.Numerics;
using Game.Tutorials;

namespace Game.Explore.Behaviours;

public sealed class ExplorePointQuestArrowBehaviour : ExploreBehaviour
{
    public override bool Activate(ExploreObject at)
    {
        if (at.QuestState == ExploreQuestState.ActivePrimary) at.Map.Show.Arrow?.PointTo(at.Place);
        return true;
    }
}

/// Shows or hides the arrow, and ends its chain.
public sealed class ExploreChangeQuestArrowVisibilityIfPrimaryBehaviour : ExploreBehaviour
{
    public bool shouldSetVisible { get; init; }

    public override bool Activate(ExploreObject at)
    {
        if (at.QuestState == ExploreQuestState.ActivePrimary) at.Map.Show.Arrow?.SetVisible(shouldSetVisible);
        return false;
    }
}

/// Says the next one of the texts each time.
public sealed class ExploreShowSpeechBubbleBehaviour : ExploreBehaviour
{
    public IReadOnlyList<string> texts { get; init; } = [];
    public float displayDuration { get; init; } = 4;

    public override bool Activate(ExploreObject at)
    {
        if (texts.Count > 0) at.Map.Show.Say(at, texts[(at.IncrementRunCount(this) - 1) % texts.Count], displayDuration);
        return true;
    }
}

public sealed class ExploreShowStoryDialogBehaviour : ExploreAsyncBehaviour
{
    public IReadOnlyList<StoryState> storyStates { get; init; } = [];

    public override Task Show(ExploreObject at) => at.Map.Show.TellStory(storyStates);
}

/// A character who walks away for good is saved as gone at the first step, in case the game is closed on the way.
public sealed class ExploreFollowPathBehaviour : ExploreAsyncBehaviour
{
    /// The ids of the characters who walk. Empty for the object itself.
    public IReadOnlyList<string> charactersToMove { get; init; } = [];

    /// The signs on the map to which they walk, one after the other.
    public string path { get; init; } = "";
    public bool shouldDestroyAtEnd { get; init; }

    public override Task Show(ExploreObject at)
    {
        ExploreObject[] walkers = charactersToMove.Count == 0 ? [at] : [.. charactersToMove.Select(at.Map.Find).OfType<ExploreObject>()];
        if (shouldDestroyAtEnd) Array.ForEach(walkers, walker => walker.MarkDestroyed());
        return Task.WhenAll(walkers.Select(walker => Walk(walker, [.. path.Select(at.Map.Zone.Ground.PlaceOf)])));
    }

    async Task Walk(ExploreObject walker, Vector2[] points)
    {
        if (points.Length > 0) await walker.Map.Show.Walk(walker, points);
        if (shouldDestroyAtEnd) walker.DestroyAndSave();
    }
}

public sealed class ExploreStartStageBehaviour : ExploreBehaviour
{
    public string? exploreStageObject { get; init; }

    public override bool Activate(ExploreObject at)
    {
        at.Map.Show.OpenStage(at.StageOf(exploreStageObject));
        return true;
    }
}

/// Leads the player out of the land. The chain doesn't wait for that.
public sealed class ExploreExitBehaviour : ExploreBehaviour
{
    public bool shouldOpenCampaign { get; init; }

    public override bool Activate(ExploreObject at)
    {
        at.Map.Show.Leave(shouldOpenCampaign);
        return true;
    }
}
