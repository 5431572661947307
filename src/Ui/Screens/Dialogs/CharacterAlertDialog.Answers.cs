namespace Game.Screens.Dialogs;

partial class CharacterAlertDialog
{
    /// Ends when it is gone, by whatever way. Only the accepting button is a yes.
    public Task<bool> Answer()
    {
        var (answer, isAccepted) = (new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously), false);
        onAccept += () => isAccepted = true;
        DestroyToken.Register(() => answer.TrySetResult(isAccepted));
        return answer.Task;
    }
}
