using Engine;

namespace Game.Completion;

/// A feature's own view for its results on the result screen. Takes precedence over the default views, and is created when it is first needed.
public interface IResultScreenViewFactory
{
    bool Shows(ICompletionScreenMinimalPayload payload);

    /// Creates the feature's view of the result screen. The root fills the screen.
    CompletionView Build(SceneObject root);
}
