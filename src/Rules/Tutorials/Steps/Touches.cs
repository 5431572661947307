namespace Game.Tutorials.Steps;

/// A hand points at what the player is to touch.
public abstract class TutorialStepTouch : TutorialStep
{
    public HandPositions handPosition { get; init; }

    public sealed override HandPositions HandPosition => handPosition;
    public sealed override bool NeedsTaggedObject => true;
}

/// The player clicks a button.
public class TutorialStepButton : TutorialStepTouch
{
    public override Task<TutorialsItemData> Initialize(TutorialStepContext run)
    {
        if (run.TaggedObject is not { IsButton: true } button) throw new InvalidOperationException("hookToButton is null in TutorialStepButton");
        run.Listen(() => button.Clicked += run.Finish, () => button.Clicked -= run.Finish);
        return Task.FromResult(new TutorialsItemData(HandPosition) { ClickArea = button, About = about });
    }

    public sealed override Task Execute(TutorialStepContext run) => run.WaitForFinish();
}

/// Somebody says why.
public sealed class TutorialStepDialogButton : TutorialStepButton
{
    public IReadOnlyList<StoryState> storyState { get; init; } = [];

    public override async Task<TutorialsItemData> Initialize(TutorialStepContext run) => await base.Initialize(run) with { storyStates = storyState };
}

/// The player switches something on; or it switches itself.
public class TutorialStepToggle : TutorialStepTouch
{
    public bool isOn { get; init; }
    public bool immediate { get; init; }
    public MaskSize? customMaskSize { get; init; }

    public override Task<TutorialsItemData> Initialize(TutorialStepContext run)
    {
        if (run.TaggedObject is not { IsToggle: true } toggle) throw new InvalidOperationException("toggle is NULL in TutorialStepToggle");
        run.Listen(() => toggle.Turned += Finish, () => toggle.Turned -= Finish);
        return Task.FromResult(new TutorialsItemData(HandPosition) { toggleArea = toggle, customMaskSize = customMaskSize });

        void Finish(bool isChosen) => run.Finish();
    }

    public sealed override Task Execute(TutorialStepContext run)
    {
        if (!immediate) return run.WaitForFinish();
        run.TaggedObject!.Turn(isOn);
        return Task.CompletedTask;
    }
}

public sealed class TutorialStepDialogToggle : TutorialStepToggle
{
    public IReadOnlyList<StoryState> storyState { get; init; } = [];

    public override async Task<TutorialsItemData> Initialize(TutorialStepContext run) => await base.Initialize(run) with { storyStates = storyState };
}

/// Chosen without the player, such as the right tab.
public sealed class TutorialStepActivateToggle : TutorialStep
{
    public override bool NeedsTaggedObject => true;

    public override Task<TutorialsItemData> Initialize(TutorialStepContext run)
    {
        run.TaggedObject?.Turn(true);
        return base.Initialize(run);
    }
}

public sealed class TutorialStepStepSetScrollRectPosition : TutorialStep
{
    public float position { get; init; }

    public override bool NeedsTaggedObject => true;

    public override Task Execute(TutorialStepContext run)
    {
        run.TaggedObject?.ScrollTo(position);
        return Task.CompletedTask;
    }
}

/// Nothing can be touched, until a later step gives it free again.
public sealed class TutorialStepInputBlock : TutorialStep
{
    public bool isEventSystemEnabled { get; init; }

    public override Task Execute(TutorialStepContext run)
    {
        if (isEventSystemEnabled) run.UnlockInput();
        else run.LockInput();
        return Task.CompletedTask;
    }
}

/// Somebody speaks, and a click leads on.
public sealed class TutorialStepDialogMask : TutorialStep
{
    public IReadOnlyList<StoryState> storyState { get; init; } = [];
    public TutorialScreenType allowedScreenType { get; init; }

    public override TutorialScreenType AllowedScreenType => allowedScreenType;

    public override Task<TutorialsItemData> Initialize(TutorialStepContext run) =>
        Task.FromResult(new TutorialsItemData(HandPosition) { storyStates = storyState, About = about, onTerminate = run.Finish });

    public override Task Execute(TutorialStepContext run) => run.WaitForFinish();
}

/// Makes two lessons one: nothing comes in between. The next one takes the word back.
public sealed class TutorialStepMultiPart : TutorialStep
{
    public bool shouldWaitForNextPart { get; init; }

    public override Task Execute(TutorialStepContext run)
    {
        run.Get<TutorialService>().SetIsWaitingForNextTutorial(shouldWaitForNextPart);
        return Task.CompletedTask;
    }
}

/// A note among the steps. Nothing happens.
public sealed class TutorialStepDebug : TutorialStep
{
    public string message { get; init; } = "";
}
