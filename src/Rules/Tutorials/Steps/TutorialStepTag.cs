using Infrastructure.Waiting;

namespace Game.Tutorials.Steps;

/// Waits for an object with this tag and applies another step to it.
public sealed class TutorialStepTag : TutorialStep
{
    const double SearchSeconds = 3;

    public required string stepId { get; init; }
    public required TutorialStep dynamicStep { get; init; }

    /// If true, the display of the previous step stays until the object is found, which must happen within a few seconds.
    public bool shouldSearchForTagInExecute { get; init; }

    /// If true, the step is skipped when there is no object with this tag.
    public bool mayBeMissing { get; init; }
    public TutorialScreenType allowedScreenType { get; init; }

    public override TutorialScreenType AllowedScreenType => allowedScreenType;

    public override async Task<TutorialsItemData> Initialize(TutorialStepContext run)
    {
        if (shouldSearchForTagInExecute) return await base.Initialize(run);
        run.TaggedObject = (await run.Get<Tags.TutorialTagService>().RequestTag(stepId, run.Token)).TaggedObject;
        return await dynamicStep.Initialize(run);
    }

    public override async Task Execute(TutorialStepContext run)
    {
        if (shouldSearchForTagInExecute)
        {
            if (!await Search(run)) return;
            await run.RefreshTutorialItems(await dynamicStep.Initialize(run));
        }
        await dynamicStep.Execute(run);
    }

    /// Looks for the object with the step's tag. Throws if it is required but missing, which ends the tutorial.
    async Task<bool> Search(TutorialStepContext run)
    {
        using var late = CancellationTokenSource.CreateLinkedTokenSource(run.Token);
        var tag = run.Get<Tags.TutorialTagService>().RequestTag(stepId, late.Token);
        if (!mayBeMissing) await Task.WhenAny(tag, CurrentFrameScheduler.Current.Delay(SearchSeconds, unscaled: false, late.Token));
        late.Cancel();
        run.Token.ThrowIfCancellationRequested();
        if (tag.IsCompletedSuccessfully) run.TaggedObject = tag.Result.TaggedObject;
        else if (!mayBeMissing) throw new TimeoutException($"Nothing bears the tag {stepId}");
        return tag.IsCompletedSuccessfully;
    }
}
