using Engine;
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Screens.Dialogs;

partial class CharacterAlertDialog
{
    /// Before what a slow server brings is told: whoever has gone to battle meanwhile fights it to the end first.
    public static Task EndOfBattle()
    {
        var scenes = ProjectServicesLocator.Locate<Scenes>();
        return ProjectServicesLocator.Locate<FrameLoop>().Until(() => scenes.Find(IGameSceneManager.BATTLE_SCENE) is null);
    }

    /// Ends when it is gone, by whatever way. Only the accepting button is a yes.
    public Task<bool> Answer()
    {
        var (answer, isAccepted) = (new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously), false);
        onAccept += () => isAccepted = true;
        DestroyToken.Register(() => answer.TrySetResult(isAccepted));
        return answer.Task;
    }
}
