using Engine;
using Game.Artifacts;
using Game.Rewards;
using Game.Screens;
using Game.Tutorials.Scenarios;
using Infrastructure.Wiring;

namespace Game.Tutorials.Tags;

/// A lesson finds this object by its name.
public class TutorialTag : Component, ITutorialTag
{
    [Inject] readonly TutorialTagService? tags = null;

    /// None as long as the object is not what the lesson means, such as a row of a list.
    public required string? TagId
    {
        get;
        set
        {
            if (field == value) return;
            if (IsOn) UnregisterTag();
            field = value;
            if (IsOn) RegisterTag();
        }
    }

    /// Else it is there from its first appearance until it is destroyed.
    public bool registerOnlyIfEnabled { get; init; } = true;

    public ITaggedObject TaggedObject => field ??= new TaggedObject(Object);

    protected virtual void RegisterTag()
    {
        if (TagId is not null) tags?.AddTag(this);
    }

    protected void UnregisterTag()
    {
        if (TagId is not null) tags?.RemoveTag(this);
    }

    protected override void OnStart()
    {
        if (!registerOnlyIfEnabled) RegisterTag();
    }

    protected override void OnEnable()
    {
        if (registerOnlyIfEnabled) RegisterTag();
    }

    protected override void OnDisable()
    {
        if (registerOnlyIfEnabled) UnregisterTag();
    }

    protected override void OnDestroy() => UnregisterTag();
}

/// Only until one lesson is over, and only on a cell with this kind of reward; of artifacts, with this kind of piece.
public sealed class TutorialRewardTag : TutorialTag
{
    [Inject] readonly TutorialService? tutorials = null;

    public required TutorialType tutorialType { get; init; }
    public required RewardType rewardType { get; init; }
    public ArtifactType? artifactType { get; init; }

    protected override void RegisterTag()
    {
        if (tutorials?.TutorialWasPlayed(tutorialType) == false && Object.Get<RewardCell>()?.Reward is { } reward && reward.rewardType == rewardType
            && (artifactType is null || reward.ArtifactType == artifactType)) base.RegisterTag();
    }
}

/// Whenever the player comes to see this object, the lesson may begin that starts at it.
public sealed class TutorialStarterTag : Component, ITutorialStarterTag
{
    [Inject] readonly TutorialTagService? tags = null;
    [Inject] readonly IScreensStackManager? stack = null;
    [Inject] readonly TutorialService? tutorials = null;

    public required string TagId { get; init; }
    public IReadOnlyList<TutorialUnlockCondition> UnlockConditions { get; init; } = [];

    /// A screen that is on its way comes first: a lesson would turn it away.
    public bool IsSeen => stack is null || (!stack.IsScreenAboutToShow
        && (Object.GetInParents<PresentableScreen>() is { } screen ? stack.TopScreen == (screen.Parent ?? screen) : stack.IsEmpty));

    protected override void OnEnable() => _ = Run(OfferWheneverSeen);
    protected override void OnDisable() => tags?.RemoveStarterTag(this);

    async Task OfferWheneverSeen(CancellationToken token)
    {
        while (true)
        {
            await Loop.Until(() => IsSeen, token);
            // one screen may close for another; between two lessons nothing slips in
            if (tutorials is { IsTutorialPlaying: false }) await Loop.Next(token);
            if (!IsSeen) continue;
            tags?.AddStarterTag(this);
            await Loop.Until(() => !IsSeen, token);
        }
    }
}
