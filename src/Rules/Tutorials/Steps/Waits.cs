using Game.Altars;
using Game.Shell.Navigation;
using Infrastructure.Waiting;

namespace Game.Tutorials.Steps;

/// Waits until an object is activated if shouldBeActive is true, otherwise until it is deactivated.
public sealed class TutorialStepWaitForSceneObjectDeactivation : TutorialStep
{
    public bool shouldBeActive { get; init; }

    public override bool NeedsTaggedObject => true;

    /// Waits until the object is activated or deactivated. Throws if it was destroyed, since it could then never change.
    public override async Task Execute(TutorialStepContext context)
    {
        if (context.TaggedObject is not { } watched) return;
        await FrameSchedulerProvider.Current.Until(() => !watched.IsAlive || watched.IsSwitchedOn == shouldBeActive, context.Token);
        if (!watched.IsAlive) throw new OperationCanceledException("What the step waited for is gone");
    }
}

/// Base class for steps that wait. Input can be allowed meanwhile.
public abstract class TutorialStepWaitBase : TutorialStep
{
    public bool shouldNotBlockInput { get; init; }

    public sealed override Task<TutorialsItemData> Initialize(TutorialStepContext context)
        => Task.FromResult(new TutorialsItemData(HandPosition) { shouldNotBlockInput = shouldNotBlockInput });
}

/// Waits until a scene is loaded and visible.
public sealed class TutorialStepWaitForSceneLoaded : TutorialStepWaitBase
{
    public string sceneName { get; init; } = "";

    public override async Task Execute(TutorialStepContext context)
    {
        var navigation = context.Get<ISceneNavigationService>();
        await FrameSchedulerProvider.Current.Until(() => navigation.IsSceneLoaded(sceneName), context.Token);
        await FrameSchedulerProvider.Current.Until(() => !navigation.IsDisplayingLoadingProgressOverlay, context.Token);
    }
}

public abstract class TutorialStepWaitForScreen(bool isOnTop) : TutorialStepWaitBase
{
    public TutorialScreenType screenType { get; init; }

    public sealed override Task Execute(TutorialStepContext context)
    {
        var stage = context.Get<ITutorialScreenStackAdapter>();
        return FrameSchedulerProvider.Current.Until(() => stage.TopScreenType == screenType == isOnTop, context.Token);
    }
}

/// Waits until a screen of this type is on top.
public sealed class TutorialStepWaitForScreenPresented() : TutorialStepWaitForScreen(isOnTop: true);

/// Waits until a screen of this type is closed or covered.
public sealed class TutorialStepWaitUntilScreenClosed() : TutorialStepWaitForScreen(isOnTop: false);

/// Waits until all screens are closed. The tutorial's mask only appears afterwards, so that the player can close them.
public sealed class TutorialStepWaitNoPopups : TutorialStep
{
    public override async Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        var stage = context.Get<ITutorialScreenStackAdapter>();
        await FrameSchedulerProvider.Current.Until(() => stage.IsStackEmpty, context.Token);
        return await base.Initialize(context);
    }
}

/// The seconds are game time, which depends on the game's speed and doesn't pass during pauses.
public sealed class TutorialStepWaitForSeconds : TutorialStep
{
    public double secondsToWait { get; init; }

    public override Task Execute(TutorialStepContext context) => FrameSchedulerProvider.Current.Delay(secondsToWait, unscaled: false, context.Token);
}

/// Waits until the animation of a hero's new rank has ended.
public sealed class TutorialStepWaitRankUpAnimation : TutorialStep
{
    public override Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        context.Listen<RankUpAnimationCompletedSignal>(_ => context.Finish());
        return base.Initialize(context);
    }

    public override Task Execute(TutorialStepContext context) => context.WaitForFinish();
}
