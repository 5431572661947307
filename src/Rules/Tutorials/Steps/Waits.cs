using Game.Altars;
using Game.Shell.Navigation;
using Infrastructure.Waiting;

namespace Game.Tutorials.Steps;

/// Until something is switched off, or on.
public sealed class TutorialStepWaitForSceneObjectDeactivation : TutorialStep
{
    public bool shouldBeActive { get; init; }

    public override bool NeedsTaggedObject => true;

    /// What is gone for good will never be switched.
    public override async Task Execute(TutorialStepContext run)
    {
        if (run.TaggedObject is not { } watched) return;
        await FrameScheduler.Current.Until(() => !watched.IsAlive || watched.IsSwitchedOn == shouldBeActive, run.Token);
        if (!watched.IsAlive) throw new OperationCanceledException("What the step waited for is gone");
    }
}

/// The player may go on meanwhile, where the lesson lets him.
public abstract class TutorialStepWait : TutorialStep
{
    public bool shouldNotBlockInput { get; init; }

    public sealed override Task<TutorialsItemData> Initialize(TutorialStepContext run)
        => Task.FromResult(new TutorialsItemData(HandPosition) { shouldNotBlockInput = shouldNotBlockInput });
}

/// Until the player sees a scene.
public sealed class TutorialStepWaitForSceneLoaded : TutorialStepWait
{
    public string sceneName { get; init; } = "";

    public override async Task Execute(TutorialStepContext run)
    {
        var navigation = run.Get<ISceneNavigationService>();
        await FrameScheduler.Current.Until(() => navigation.IsSceneLoaded(sceneName), run.Token);
        await FrameScheduler.Current.Until(() => !navigation.IsDisplayingLoadingProgressOverlay, run.Token);
    }
}

public abstract class TutorialStepWaitForScreen(bool isOnTop) : TutorialStepWait
{
    public TutorialScreenType screenType { get; init; }

    public sealed override Task Execute(TutorialStepContext run)
    {
        var stage = run.Get<ITutorialScreenController>();
        return FrameScheduler.Current.Until(() => stage.TopScreenType == screenType == isOnTop, run.Token);
    }
}

/// Until a screen of this kind is the topmost one.
public sealed class TutorialStepWaitForScreenPresented() : TutorialStepWaitForScreen(isOnTop: true);

/// Until a screen of this kind is closed, or covered.
public sealed class TutorialStepWaitUntilScreenClosed() : TutorialStepWaitForScreen(isOnTop: false);

/// Until no screen is open. The mask comes only then: the player may have to close them.
public sealed class TutorialStepWaitNoPopups : TutorialStep
{
    public override async Task<TutorialsItemData> Initialize(TutorialStepContext run)
    {
        var stage = run.Get<ITutorialScreenController>();
        await FrameScheduler.Current.Until(() => stage.IsStackEmpty, run.Token);
        return await base.Initialize(run);
    }
}

/// In the game's time.
public sealed class TutorialStepWaitForSeconds : TutorialStep
{
    public double secondsToWait { get; init; }

    public override Task Execute(TutorialStepContext run) => FrameScheduler.Current.Delay(secondsToWait, unscaled: false, run.Token);
}

/// Until the altar has shown who has risen.
public sealed class TutorialStepWaitRankUpAnimation : TutorialStep
{
    public override Task<TutorialsItemData> Initialize(TutorialStepContext run)
    {
        run.Listen<RankUpAnimationCompletedSignal>(_ => run.Finish());
        return base.Initialize(run);
    }

    public override Task Execute(TutorialStepContext run) => run.WaitForFinish();
}
