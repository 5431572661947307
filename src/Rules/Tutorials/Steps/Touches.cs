namespace Game.Tutorials.Steps;

/// Base class for steps in which a hand points at an object that the player must touch.
public abstract class TutorialStepTouch : TutorialStep
{
    public HandPositions handPosition { get; init; }

    public sealed override HandPositions HandPosition => handPosition;
    public sealed override bool NeedsTaggedObject => true;
}

/// A tutorial step that waits until the player clicks the button with the step's tag.
public class TutorialStepButton : TutorialStepTouch
{
    public override Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        if (context.TaggedObject is not { IsButton: true } button) throw new InvalidOperationException("hookToButton is null in TutorialStepButton");
        context.Listen(() => button.Clicked += context.Finish, () => button.Clicked -= context.Finish);
        return Task.FromResult(new TutorialsItemData(HandPosition) { ClickArea = button, About = about });
    }

    public sealed override Task Execute(TutorialStepContext context) => context.WaitForFinish();
}

/// Shows a dialog and waits until the player clicks a button.
public sealed class TutorialStepDialogButton : TutorialStepButton
{
    public IReadOnlyList<StoryState> storyState { get; init; } = [];

    public override async Task<TutorialsItemData> Initialize(TutorialStepContext context) => await base.Initialize(context) with { storyStates = storyState };
}

/// Waits until the player changes a toggle. With `immediate`, changes it automatically.
public class TutorialStepToggle : TutorialStepTouch
{
    public bool isOn { get; init; }
    public bool immediate { get; init; }
    public MaskSize? customMaskSize { get; init; }

    public override Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        if (context.TaggedObject is not { IsToggle: true } toggle) throw new InvalidOperationException("toggle is NULL in TutorialStepToggle");
        context.Listen(() => toggle.Turned += Finish, () => toggle.Turned -= Finish);
        return Task.FromResult(new TutorialsItemData(HandPosition) { toggleArea = toggle, customMaskSize = customMaskSize });

        void Finish(bool isChosen) => context.Finish();
    }

    public sealed override Task Execute(TutorialStepContext context)
    {
        if (!immediate) return context.WaitForFinish();
        context.TaggedObject!.Turn(isOn);
        return Task.CompletedTask;
    }
}

public sealed class TutorialStepDialogToggle : TutorialStepToggle
{
    public IReadOnlyList<StoryState> storyState { get; init; } = [];

    public override async Task<TutorialsItemData> Initialize(TutorialStepContext context) => await base.Initialize(context) with { storyStates = storyState };
}

/// Activates a toggle automatically, for example to select a tab.
public sealed class TutorialStepActivateToggle : TutorialStep
{
    public override bool NeedsTaggedObject => true;

    public override Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        context.TaggedObject?.Turn(true);
        return base.Initialize(context);
    }
}

public sealed class TutorialStepStepSetScrollRectPosition : TutorialStep
{
    public float position { get; init; }

    public override bool NeedsTaggedObject => true;

    public override Task Execute(TutorialStepContext context)
    {
        context.TaggedObject?.ScrollTo(position);
        return Task.CompletedTask;
    }
}

/// Blocks all input, or ends the block of a previous step.
public sealed class TutorialStepInputBlock : TutorialStep
{
    public bool isEventSystemEnabled { get; init; }

    public override Task Execute(TutorialStepContext context)
    {
        if (isEventSystemEnabled) context.UnlockInput();
        else context.LockInput();
        return Task.CompletedTask;
    }
}

/// Shows a dialog and waits for a click.
public sealed class TutorialStepDialogMask : TutorialStep
{
    public IReadOnlyList<StoryState> storyState { get; init; } = [];
    public TutorialScreenType allowedScreenType { get; init; }

    public override TutorialScreenType AllowedScreenType => allowedScreenType;

    public override Task<TutorialsItemData> Initialize(TutorialStepContext context) =>
        Task.FromResult(new TutorialsItemData(HandPosition) { storyStates = storyState, About = about, onTerminate = context.Finish });

    public override Task Execute(TutorialStepContext context) => context.WaitForFinish();
}

/// Prevents anything else from opening between two tutorials that belong together. The first tutorial sets shouldWaitForNextPart to true, the second one must
/// set it to false again.
public sealed class TutorialStepMultiPart : TutorialStep
{
    public bool shouldWaitForNextPart { get; init; }

    public override Task Execute(TutorialStepContext context)
    {
        context.Get<TutorialService>().SetIsWaitingForNextTutorial(shouldWaitForNextPart);
        return Task.CompletedTask;
    }
}

/// A comment between the steps. Does nothing.
public sealed class TutorialStepDebug : TutorialStep
{
    public string message { get; init; } = "";
}
