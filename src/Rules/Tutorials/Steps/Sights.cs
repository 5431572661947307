namespace Game.Tutorials.Steps;

/// Shows a dialog, then scrolls the map to an object.
public sealed class TutorialStepFocusMapOnTag : TutorialStep
{
    public IReadOnlyList<StoryState> storyState { get; init; } = [];

    public override bool NeedsTaggedObject => true;

    public override Task<TutorialsItemData> Initialize(TutorialStepContext run)
    {
        if (storyState.Count == 0) run.Finish();
        return Task.FromResult(new TutorialsItemData(HandPosition) { storyStates = storyState, About = about, onTerminate = run.Finish });
    }

    public override async Task Execute(TutorialStepContext run)
    {
        await run.WaitForFinish();
        if (run.TaggedObject is { } target) await target.Focus(run.Token);
    }
}

public sealed class TutorialStepHideTooltips : TutorialStep
{
    public override Task Execute(TutorialStepContext run)
    {
        if (run.Get<ITutorialScreenStackAdapter>() is { TopScreenType: TutorialScreenType.Tooltip } stage) stage.CloseTopScreen();
        return Task.CompletedTask;
    }
}
