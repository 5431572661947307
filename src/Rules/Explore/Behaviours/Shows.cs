using System.Numerics;
using Game.Missions;
using Game.Tutorials;
using Infrastructure.Localization;

namespace Game.Explore.Behaviours;

public sealed class ExplorePointQuestArrowBehaviour : ExploreBehaviour
{
    public override bool Activate(ExploreObject at)
    {
        if (at.QuestState == ExploreQuestState.ActivePrimary) at.Map.Show.Arrow?.PointTo(at.Place);
        return true;
    }
}

/// Shows or hides the arrow that leads the player to his primary quest, if this object belongs to that quest. Always the last behaviour in the object's
/// chain.
public sealed class ExploreChangeQuestArrowVisibilityIfPrimaryBehaviour : ExploreBehaviour
{
    public bool shouldSetVisible { get; init; }

    public override bool Activate(ExploreObject at)
    {
        if (at.QuestState == ExploreQuestState.ActivePrimary) at.Map.Show.Arrow?.SetVisible(shouldSetVisible);
        return false;
    }
}

/// Shows a speech bubble above an object in the explored land. Each time it is triggered, it shows the next text; after the last one, it starts again.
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

/// Tells the player which errand he has to do before the one that this object belongs to, or that its reward waits.
public sealed class ExploreSayWhatComesFirstBehaviour : ExploreBehaviour
{
    const float Seconds = 5;

    public override bool Activate(ExploreObject at)
    {
        var quests = at.Map.Services.Quests;
        if (quests.GetActiveSideQuests(SideQuestType.ExploreTemplate, []) is not [var errand, ..]) return true;
        at.Map.Show.Say(at, errand.status == QuestStatus.Completed ? "Explore.RewardFirst".Translate()
            : "Explore.NotYet".Translate(("errand", quests.GetLocalizedNameAndDescription(errand).Name)), Seconds);
        return true;
    }
}

public sealed class ExploreShowStoryDialogBehaviour : ExploreAsyncBehaviour
{
    public IReadOnlyList<StoryState> storyStates { get; init; } = [];

    public override Task Show(ExploreObject at) => at.Map.Show.TellStory(storyStates);
}

/// Lets characters walk along a path. If they disappear at its end, their removal is already saved at the start, in case the game is closed meanwhile.
public sealed class ExploreFollowPathBehaviour : ExploreAsyncBehaviour
{
    /// The ids of the characters that walk. If empty, the object that has this behaviour walks.
    public IReadOnlyList<string> charactersToMove { get; init; } = [];

    /// The markers on the map to which the characters walk, in order. Each letter is the name of one marker.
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

/// Lets the player leave the land that he explores. The object's next behaviour starts immediately.
public sealed class ExploreExitBehaviour : ExploreBehaviour
{
    public bool shouldOpenCampaign { get; init; }

    public override bool Activate(ExploreObject at)
    {
        at.Map.Show.Leave(shouldOpenCampaign);
        return true;
    }
}
