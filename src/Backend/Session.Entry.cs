using Backend.Users;
using Infrastructure.Cloud;

namespace Backend;

/// The part that signs players in on a shared server: by a token that this client holds, or by name and password.
public sealed partial class Session
{
    (string Name, PasswordHash Password)? verified;

    /// The account name under which the user signs in on several devices. Null if he has none.
    public string? Name => UserId == null ? null : world.Transact(() => world.Accounts.NameOf(UserId));

    public string IssueToken() => world.Transact(() => world.Tokens.Issue(RequireUser().UserId));

    /// Signs in by token. Null if the token is invalid or expired. Throws if the account was deleted from another device.
    public CloudUser? Resume(string userId, string token)
    {
        var user = world.Transact(() => Find(userId) is { } known && world.Tokens.IsValid(userId, token) ? known : null);
        return user == null ? null : Enter(user);
    }

    /// Reads the signed-in user again. Throws if the account was deleted.
    public CloudUser Reload() => world.Transact(() => Find(RequiredUserId)) ?? throw Denied();

    /// Makes a sign-in token invalid. False if the server's database doesn't contain the user: the token may then belong to another database that the server
    /// used before.
    public bool EndToken(string userId, string token) => world.Transact(() =>
    {
        world.Tokens.End(userId, token);
        return Accounts.CanBeId(userId) && world.Accounts.Find(userId) != null;
    });

    public bool HasName(string userId) => Accounts.CanBeId(userId) && world.Transact(() => world.Accounts.NameOf(userId)) != null;

    public bool HasOwner(CloudCredential credential) => world.Transact(() => world.Accounts.HasOwner(credential));

    /// The password hash of this account name. Null if the name is still free.
    public PasswordHash? PasswordOf(string name) => world.Transact(() => world.Accounts.PasswordOf(name));

    /// Checks the password of an account name. True if it is correct or the name is free. A free name gets this password as soon as an account is linked to
    /// it.
    public bool ProveName(string name, PasswordHash password)
    {
        if (!world.Transact(() => world.Accounts.IsPasswordOf(name, password))) return false;
        verified = (name, password);
        return true;
    }

    /// Creates a code with which the player can prove that an account name belongs to him. Uses the name whose password was entered correctly in this
    /// session, otherwise the name that is linked to the user. Null if there is no such name.
    public string? IssueCode() => verified is var (name, password) ? world.Accounts.IssueCode(name, password) : Name is { } own
        ? world.Transact(() => world.Accounts.IssueCode(own)) : null;

    CloudUser? Find(string userId) => world.Accounts.WasDeleted(userId)
        ? throw new CloudException(CloudException.ObjectNotFound, "The account has been deleted") : world.Accounts.Find(userId);
}
