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

/// The end of its chain.
public sealed class ExploreChangeQuestArrowVisibilityIfPrimaryBehaviour : ExploreBehaviour
{
    public bool shouldSetVisible { get; init; }

    public override bool Activate(ExploreObject at)
    {
        if (at.QuestState == ExploreQuestState.ActivePrimary) at.Map.Show.Arrow?.SetVisible(shouldSetVisible);
        return false;
    }
}

/// One text after the other, each time that it is asked.
public sealed class ExploreShowSpeechBubbleBehaviour : ExploreBehaviour
{
    public IReadOnlyList<string> texts { get; init; } = [];
    public float displayDuration { get; init; } = 4;

    public override bool Activate(ExploreObject at)
    {
        if (texts.Count > 0) at.Map.Show.Say(at, texts[(at.CountTurn(this) - 1) % texts.Count], displayDuration);
        return true;
    }
}

public sealed class ExploreShowStoryDialogBehaviour : ExploreShownBehaviour
{
    public IReadOnlyList<StoryState> storyStates { get; init; } = [];

    public override Task Show(ExploreObject at) => at.Map.Show.TellStory(storyStates);
}

/// Whoever walks away for good is gone from the first step on, even if the game is closed on the way.
public sealed class ExploreFollowPathBehaviour : ExploreShownBehaviour
{
    /// The object itself, if nobody is named.
    public IReadOnlyList<string> charactersToMove { get; init; } = [];

    /// Signs on the map, one after the other.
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

/// Out of the land; the chain doesn't wait for that.
public sealed class ExploreExitBehaviour : ExploreBehaviour
{
    public bool shouldOpenCampaign { get; init; }

    public override bool Activate(ExploreObject at)
    {
        at.Map.Show.Leave(shouldOpenCampaign);
        return true;
    }
}
