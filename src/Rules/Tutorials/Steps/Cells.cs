using Game.Tutorials.Tags;
using Infrastructure.Waiting;

namespace Game.Tutorials.Steps;

/// Adds a tag to an object in a list, so that the following tutorial steps can find it. Needed for objects that are only created while the tutorial is
/// running.
public abstract class TutorialStepAddTagToChildInContainer : TutorialStep
{
    public required string tagToAdd { get; init; }

    public sealed override bool NeedsTaggedObject => true;

    public sealed override async Task Execute(TutorialStepContext context)
    {
        if (context.TaggedObject is not { } taggedObject) return;
        ITaggedObject? found = null;
        await AsyncTaskUtils.WaitUntilWithTimeout(() => !taggedObject.IsAlive || (found = GetObjectToTag(taggedObject)) is not null,
            $"There is nothing to be tagged {tagToAdd}", context.Token, TIMEOUT);
        if (found is null) throw new OperationCanceledException("The list is gone");
        found.AddTag(tagToAdd);
    }

    protected abstract ITaggedObject? GetObjectToTag(ITaggedObject taggedObject);
}

public sealed class TutorialStepAddTagToHeroCell : TutorialStepAddTagToChildInContainer
{
    public required int characterId { get; init; }

    protected override ITaggedObject? GetObjectToTag(ITaggedObject taggedObject) => taggedObject.FindHeroCell(characterId);
}

public sealed class TutorialStepAddTagToArtifactCell : TutorialStepAddTagToChildInContainer
{
    protected override ITaggedObject? GetObjectToTag(ITaggedObject taggedObject) => taggedObject.FindArtifactCell();
}
