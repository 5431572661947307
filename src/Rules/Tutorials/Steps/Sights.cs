/*
 * Steps that change what the player sees: one moves the map to the tagged object, the other closes
 * a tooltip.
 */
namespace Game.Tutorials.Steps;

/// Shows a dialog, then scrolls the map to an object.
public sealed class TutorialStepFocusMapOnTag : TutorialStep
{
    public IReadOnlyList<StoryState> storyState { get; init; } = [];

    public override bool NeedsTaggedObject => true;

    public override Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        // Without lines there is no dialog whose end could call Finish. Finishing here lets
        // WaitForFinish in Execute return at once.
        if (storyState.Count == 0) context.Finish();
        return Task.FromResult(new TutorialsItemData(HandPosition) { storyStates = storyState, About = about, onTerminate = context.Finish });
    }

    public override async Task Execute(TutorialStepContext context)
    {
        // Throws if the object disappears during the dialog, so Focus isn't reached then.
        await context.WaitForFinish();
        if (context.TaggedObject is { } target) await target.Focus(context.Token);
    }
}

public sealed class TutorialStepHideTooltips : TutorialStep
{
    public override Task Execute(TutorialStepContext context)
    {
        if (context.Get<ITutorialScreenStackAdapter>() is { TopScreenType: TutorialScreenType.Tooltip } stage) stage.CloseTopScreen();
        return Task.CompletedTask;
    }
}
