using Engine;

namespace Game.Completion;

/// A feature's own view for its results on the result screen. Takes precedence over the default views, and is created when it is first needed.
public interface IResultScreenViewFactory
{
    bool Shows(ICompletionScreenMinimalPayload payload);

    /// Creates the screen for a special kind of result, such as that of a summon or an arena battle. The root fills the screen.
    CompletionView Build(SceneObject root);
}
