using Engine;
using Game.Artifacts;
using Game.Rewards;
using Game.Screens;
using Game.Tutorials.Scenarios;
using Infrastructure.Wiring;

namespace Game.Tutorials.Tags;

/// Makes an object available to tutorials under a name.
public class TutorialTag : Component, ITutorialTag
{
    [Inject] readonly TutorialTagService? tags = null;

    /// The name by which tutorials find the object. Null while the object isn't the one that they need, for example for other rows of a list.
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

    /// If false, tutorials can find the object even while it is inactive.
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

/// Lets a tutorial find a reward cell, until that tutorial was played. The cell must contain this type of reward, and for artifacts this type of artifact.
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

/// Starts a tutorial when its object becomes visible to the player.
public sealed class TutorialStarterTag : Component, ITutorialStarterTag
{
    [Inject] readonly TutorialTagService? tags = null;
    [Inject] readonly IScreensStackManager? stack = null;
    [Inject] readonly TutorialService? tutorials = null;

    public required string TagId { get; init; }
    public IReadOnlyList<TutorialUnlockCondition> UnlockConditions { get; init; } = [];

    /// True if the object's screen is at the top. False while another screen is about to open, which the tutorial would block.
    public bool IsVisible => stack is null || (!stack.IsScreenAboutToShow
        && (Object.GetInParents<PresentableScreen>() is { } screen ? stack.TopScreen == (screen.Parent ?? screen) : stack.IsEmpty));

    protected override void OnEnable() => _ = Run(OfferWheneverSeen);
    protected override void OnDisable() => tags?.RemoveStarterTag(this);

    async Task OfferWheneverSeen(CancellationToken token)
    {
        while (true)
        {
            await Loop.Until(() => IsVisible, token);
            // Waits a frame, since one screen may be replacing another. Not between two tutorials, so that nothing else opens.
            if (tutorials is { IsTutorialPlaying: false }) await Loop.Next(token);
            if (!IsVisible) continue;
            tags?.AddStarterTag(this);
            await Loop.Until(() => !IsVisible, token);
        }
    }
}
