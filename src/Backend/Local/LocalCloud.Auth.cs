using Backend.Users;
using Infrastructure.Cloud;
using Infrastructure.Device;

namespace Backend.Local;

/// The part that signs players in when the game runs without a server. They choose from a list of names instead of using a platform's account.
public sealed partial class LocalCloud : ICloudAuth, IPlayerAccount
{
    public event Action? StateChanged;
    /// Never raised, since the names of this world have no passwords.
    public event Action? PasswordChanged { add { } remove { } }

    public CloudUser? CurrentUser { get; private set; }
    public string? DisplayName { get; private set; }
    public bool AsksForPassword => false;

    public Task SignInAnonymously() => Ask(session => session.SignInAnonymously(), SetUser, needsNetwork: false);

    public Task<CloudUser> SignIn(CloudCredential credential) => Ask(session => StoreLastUser(session.SignIn(credential)), user => SetUser(user)!);

    public Task ReturnToPreviousUser() => Ask(session => session.ReturnToPreviousUser(), SetUser, needsNetwork: false);

    public Task<string> FindOwner(CloudCredential credential) => Ask(session => session.FindOwner(credential));

    public Task<CloudUser> Link(CloudCredential credential) => Ask(session => StoreLastUser(session.Link(credential)), user => SetUser(user)!);

    public Task<CloudUser> Unlink(string providerId) => Ask(session => session.Unlink(providerId), user => SetUser(user)!);

    public async Task Reload()
    {
        var requester = CurrentUser;
        try { await Ask(session => session.Reload(), SetUser); }
        catch (CloudException e) when (e.Code == CloudException.ObjectNotFound && requester != null)
        {
            ISaveOwners.NoteDeletion(requester.UserId);
            SetUser(null);
        }
    }

    public void SignOut()
    {
        if (Session.IsCompletedSuccessfully) Session.Result.SignOut();
        SetUser(null);
    }

    public async Task DeleteAccount()
    {
        await Execute(session =>
        {
            session.DeleteAccount();
            World.Transact(World.Accounts.ForgetLastName);
            while (!World.ScrubStep()) { }
            World.Store.DeleteCopies();
        });
        DisplayName = null;
        SetUser(null);
    }

    /// Signs in with the last used account name that is linked to a kingdom. Any other name would begin a new kingdom unasked.
    public async Task<SignInStatus> SignInSilently() =>
        await Ask(_ => World.Transact(World.Accounts.LastNameOfSomebody)) is { } last ? Use(last) : SignInStatus.Canceled;

    /// The account names that are offered for signing in. While the player is signed in, they include names that are no longer linked to a kingdom.
    public Task<IReadOnlyList<string>> KnownNames() =>
        Ask<IReadOnlyList<string>>(_ => World.Transact(() => World.Accounts.KnownNames(withKingdom: CurrentUser == null)));

    public async Task<SignInStatus> SignIn(string name, string? password = null)
    {
        name = name.Trim();
        return name.Length is 0 or > IPlayerAccount.MaxNameLength ? SignInStatus.InternalError : await Ask(_ => Use(name));
    }

    public Task<string?> RequestAuthorizationCode() => Ask(_ => DisplayName == null ? null : World.Accounts.IssueCode(DisplayName));

    /// Signs in the owner of this device's save, even if the server's database no longer contains him. Null if the owner is unknown, or if he has to sign in
    /// with his account name.
    CloudUser? SignInOwner(Session session)
    {
        var remembered = DeviceSettings.Store.GetString(ISaveOwners.LastUserSetting);
        var userId = Accounts.CanBeId(remembered) ? remembered : lastSaveOwner();
        if (!Accounts.CanBeId(userId)) return null;
        var user = World.Transact(() => World.Accounts.Find(userId) ?? World.Accounts.SignUp(userId));
        return userId == remembered || user.Providers.Count == 0 ? session.Enter(user) : null;
    }

    /// Stores that the user's account name was the last one used on this computer. Called only when the game starts with this user, since the player may
    /// still cancel.
    CloudUser StoreLastUser(CloudUser user)
    {
        World.Transact(() => World.Accounts.UseName(World.Accounts.NameOf(user.UserId)!));
        return user;
    }

    CloudUser? SetUser(CloudUser? user)
    {
        var isOther = user?.UserId != CurrentUser?.UserId;
        CurrentUser = user;
        if (isOther) StateChanged?.Invoke();
        return user;
    }

    SignInStatus Use(string name)
    {
        DisplayName = name;
        return SignInStatus.Success;
    }
}
