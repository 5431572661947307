/*
 * Shows a dialog that asks for a name and turns its callback into a task that Pick returns.
 */
using Game.Screens.Controllers;

namespace Game.CloudSaves;

public sealed class PlatformNameUIController(UIControllerInjectedDependencies deps) : AbstractUIController<PlatformNameDialog, PlatformNameQuestion>(deps)
{
    public override string SceneName => PlatformNameScene.Name;

    protected override bool UnloadOnClose => true;

    public async Task<string?> Pick(IReadOnlyList<string> knownNames)
    {
        // The awaiting code runs separately from the dialog's Answer call, not inside it.
        var answer = new TaskCompletionSource<string?>(TaskCreationOptions.RunContinuationsAsynchronously);
        await Show(new(knownNames, name => answer.TrySetResult(name)));
        // Without a displayed dialog nobody could answer, and the await would never end.
        return view is { IsDisplayedInStack: true } ? await answer.Task : null;
    }
}

/// The first answer counts; null is none.
public sealed record PlatformNameQuestion(IReadOnlyList<string> KnownNames, Action<string?> Answer);
