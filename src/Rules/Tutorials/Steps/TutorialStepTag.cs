using Infrastructure.Waiting;

namespace Game.Tutorials.Steps;

/// Waits for an object with this tag and applies another step to it.
public sealed class TutorialStepTag : TutorialStep
{
    const double SearchSeconds = 3;

    public required string stepId { get; init; }
    public required TutorialStep dynamicStep { get; init; }

    /// If true, the object with the step's tag is only looked up when the step is executed, and the display of the previous step stays until then. If a
    /// required object isn't found within a few seconds, the tutorial ends.
    public bool shouldSearchForTagInExecute { get; init; }

    /// If true, this step of the tutorial is skipped when there is no object with its tag.
    public bool mayBeMissing { get; init; }
    public TutorialScreenType allowedScreenType { get; init; }

    public override TutorialScreenType AllowedScreenType => allowedScreenType;

    public override async Task<TutorialsItemData> Initialize(TutorialStepContext context)
    {
        if (shouldSearchForTagInExecute) return await base.Initialize(context);
        context.TaggedObject = (await context.Get<Tags.TutorialTagService>().RequestTag(stepId, context.Token)).TaggedObject;
        return await dynamicStep.Initialize(context);
    }

    public override async Task Execute(TutorialStepContext context)
    {
        if (shouldSearchForTagInExecute)
        {
            if (!await Search(context)) return;
            await context.RefreshTutorialItems(await dynamicStep.Initialize(context));
        }
        await dynamicStep.Execute(context);
    }

    /// Looks for the object with the step's tag. False if it is missing. If the step requires it, throws instead, which ends the tutorial.
    async Task<bool> Search(TutorialStepContext context)
    {
        using var late = CancellationTokenSource.CreateLinkedTokenSource(context.Token);
        var tag = context.Get<Tags.TutorialTagService>().RequestTag(stepId, late.Token);
        if (!mayBeMissing) await Task.WhenAny(tag, FrameSchedulerProvider.Current.Delay(SearchSeconds, unscaled: false, late.Token));
        late.Cancel();
        context.Token.ThrowIfCancellationRequested();
        if (tag.IsCompletedSuccessfully) context.TaggedObject = tag.Result.TaggedObject;
        else if (!mayBeMissing) throw new TimeoutException($"Nothing bears the tag {stepId}");
        return tag.IsCompletedSuccessfully;
    }
}
