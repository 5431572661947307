using Engine;
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Screens.Dialogs;

partial class CharacterAlertDialog
{
    /// Completes when no battle is running. Await it before showing messages about late server responses.
    public static Task EndOfBattle()
    {
        var scenes = ProjectServicesLocator.Locate<Scenes>();
        return ProjectServicesLocator.Locate<FrameLoop>().Until(() => scenes.Find(IGameSceneManager.BATTLE_SCENE) is null);
    }

    /// Completes when the dialog is closed. True only if the accept button was clicked.
    public Task<bool> Answer()
    {
        var (answer, isAccepted) = (new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously), false);
        onAccept += () => isAccepted = true;
        DestroyToken.Register(() => answer.TrySetResult(isAccepted));
        return answer.Task;
    }
}
