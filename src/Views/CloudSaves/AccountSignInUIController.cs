using Game.Screens.Controllers;

namespace Game.CloudSaves;

public sealed class AccountSignInUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<AccountSignInDialog, SignInDialogPayload>(deps, AccountNameScene.Name)
{
    protected override bool UnloadOnClose => true;

    public Task<string?> Pick(IReadOnlyList<string> knownNames) => Ask(answer => new(knownNames, answer));

    public Task<string?> AskForPassword(string name, bool wasWrong) => Ask(answer => new([], answer) { PasswordOf = name, WasWrong = wasWrong });

    async Task<string?> Ask(Func<Action<string?>, SignInDialogPayload> question)
    {
        var answer = new TaskCompletionSource<string?>(TaskCreationOptions.RunContinuationsAsynchronously);
        await Show(question(text => answer.TrySetResult(text)));
        return view is { IsDisplayedInStack: true } ? await answer.Task : null;
    }
}

/// Asks for the account name by which a player is known on several devices, or for its password. KnownNames are the names to choose from. Only the first
/// answer is used. Null means that the player has cancelled.
public sealed record SignInDialogPayload(IReadOnlyList<string> KnownNames, Action<string?> Answer)
{
    /// If set, the dialog asks for the password of this account instead of a name.
    public string? PasswordOf { get; init; }
    public bool WasWrong { get; init; }
}
