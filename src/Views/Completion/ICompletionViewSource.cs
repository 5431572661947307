using Engine;

namespace Game.Completion;

/// A feature whose results look like no others binds one. It is asked before the screen's own views, and built when first needed.
public interface ICompletionViewSource
{
    bool Shows(ICompletionScreenMinimalPayload payload);

    /// Into a root as large as the stage.
    CompletionView Build(SceneObject root);
}
