using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Serialization;
using Backend.Store;
using Infrastructure.Clocks;
using Infrastructure.Cloud;

namespace Backend.Users;

/// Stores the user accounts, and the account names under which players sign in on several devices.
sealed class Accounts(BackendStore store, ITimeProvider clock)
{
    const string Node = "accounts", Names = "platform-names";
    const long CodeLifeMs = 60_000;

    readonly Dictionary<string, (string Name, PasswordHash? Password, long IssuedAt)> codes = [];

    long Now => clock.Now.toTimestamp();

    public static long SignUpTime(BackendStore store, string userId) => store.Read<Account>($"{Node}/{userId}")!.signUpTime;

    public static bool CanBeId(string? userId) => DatabaseKeyValidator.IsValidFirebaseKey(userId) && userId != UserRecords.Prefs
        && !SimulatedPlayerRepository.IsSimulated(userId!);

    public CloudUser? Find(string? userId) => userId != null && store.Read<Account>($"{Node}/{userId}") is { } account
        ? new(userId, account.platformName == null ? [] : [IPlayerAccount.ProviderId])
        : null;

    /// Creates a user. Writes his account and his user record together, because the client listens to the record only if it finds it.
    public CloudUser SignUp(string? userId = null)
    {
        userId ??= store.CreateId(28);
        store.Write($"{Node}/{userId}", new Account { signUpTime = Now });
        store.ChangeUser(userId, record => record.lastSeenTime = Now);
        return new(userId, []);
    }

    /// True if the credential belongs to an existing user, so that signing in would create none.
    public bool HasOwner(CloudCredential credential) => codes.TryGetValue(credential.Code, out var issued) && OwnerOfName(issued.Name) != null;

    /// The user whom the credential belongs to. Null if no user has its account name yet; creates no user.
    public string? FindOwner(CloudCredential credential) => OwnerOfName(Redeem(credential).Name);

    /// The user whom the credential belongs to. Creates one if no user has its account name yet.
    public CloudUser OwnerOf(CloudCredential credential)
    {
        var (name, password) = Redeem(credential);
        return Find(OwnerOfName(name)) ?? LinkName(SignUp().UserId, name, password);
    }

    public CloudUser Link(string userId, CloudCredential credential)
    {
        var (name, password) = Redeem(credential);
        if (OwnerOfName(name) is { } owner && owner != userId)
            throw new CloudException(CloudException.CredentialAlreadyInUse, "The credential is already in use");
        return LinkName(Unlink(userId, credential.Provider).UserId, name, password);
    }

    public CloudUser Unlink(string userId, string providerId)
    {
        if (providerId == IPlayerAccount.ProviderId && NameOf(userId) is { } name)
        {
            Change(name, record => (record.userId, record.password) = (null, null));
            SetName(userId, null);
        }
        return Find(userId)!;
    }

    public void Delete(string userId)
    {
        if (NameOf(userId) is { } name) store.Delete(PathOf(name));
        store.DeleteAllOf(userId, SaveHistory.Backup);
    }

    /// True if the account was deleted. Recognised by its last save, which is kept in case the player contacts customer support.
    public bool WasDeleted(string userId) => CanBeId(userId) && Find(userId) == null
        && store.SavesOf(userId).Exists(save => save.FileName == SaveHistory.Backup);

    /// The known account names, under which players sign in on several devices, last used first.
    /// <param name="withKingdom">Leaves out names that are no longer linked to a kingdom.</param>
    public List<string> KnownNames(bool withKingdom = false) =>
    [
        .. from child in store.Children(Names)
        let record = child.Parse<AccountName>()
        where !withKingdom || record.userId != null
        orderby record.used descending
        select record.name,
    ];

    /// The account name that was last used on this computer, among those that are linked to a kingdom. Null if there is none, or after an account was deleted
    /// on this computer.
    public string? LastNameOfSomebody() => KnownNames(withKingdom: true).Find(name => FindName(name)!.used != null);

    public void UseName(string name)
    {
        var last = store.Children(Names).Max(child => child.Parse<AccountName>().used) ?? 0;
        Change(name, record => record.used = last + 1);
    }

    public void ForgetLastName()
    {
        foreach (var name in KnownNames()) Change(name, record => record.used = null);
    }

    /// Creates a code that proves to the server who is signed in to this account name.
    /// <param name="password">The password hash with which the user has signed in. Null uses the name's current one. The code becomes invalid when the
    /// password is changed.</param>
    public string IssueCode(string name, PasswordHash? password = null)
    {
        foreach (var old in codes.Where(code => !IsFresh(code.Value.IssuedAt)).ToList()) codes.Remove(old.Key);
        var code = RandomNumberGenerator.GetHexString(32);
        codes[code] = (name, password ?? PasswordOf(name), Now);
        return code;
    }

    public string? NameOf(string userId) => store.Read<Account>($"{Node}/{userId}")?.platformName;

    /// The password hash of an account name. Null if the name is still free.
    public PasswordHash? PasswordOf(string name) => FindName(name) is { userId: not null } record ? record.password : null;

    /// True if this password gives access to the account name. A name that isn't in use yet accepts any password, which is stored when a kingdom is linked to
    /// the name. A name that is in use but has no password accepts none.
    public bool IsPasswordOf(string name, PasswordHash password) => OwnerOfName(name) == null || PasswordOf(name)?.IsSameAs(password) == true;

    (string Name, PasswordHash? Password) Redeem(CloudCredential credential) =>
        credential.Provider == IPlayerAccount.ProviderId && codes.Remove(credential.Code, out var issued) && IsFresh(issued.IssuedAt)
            && (OwnerOfName(issued.Name) == null || PasswordOf(issued.Name) == issued.Password)
            ? (issued.Name, issued.Password)
            : throw new CloudException(CloudException.InvalidCredential, "The credential is used up or too old");

    bool IsFresh(long issuedAt) => Now - issuedAt is >= 0 and <= CodeLifeMs;

    CloudUser LinkName(string userId, string name, PasswordHash? password)
    {
        Change(name, record => (record.userId, record.password) = (userId, password ?? record.password));
        SetName(userId, name);
        return Find(userId)!;
    }

    string? OwnerOfName(string name) => FindName(name)?.userId;

    AccountName? FindName(string name) => store.Read<AccountName>(PathOf(name));

    void Change(string name, Action<AccountName> change)
    {
        var record = FindName(name) ?? new();
        record.name = name;
        change(record);
        store.Write(PathOf(name), record);
    }

    void SetName(string userId, string? name)
    {
        var account = store.Read<Account>($"{Node}/{userId}")!;
        account.platformName = name;
        store.Write($"{Node}/{userId}", account);
    }

    /// The database path of an account name, encoded because names may contain characters that paths may not. Case is ignored.
    static string PathOf(string name) => $"{Names}/{Convert.ToHexString(Encoding.UTF8.GetBytes(name.ToUpperInvariant()))}";

    sealed class Account : StoredRecord
    {
        [JsonRequired] public long signUpTime;
        /// The account name to which the kingdom is linked.
        public string? platformName;
    }

    sealed class AccountName : StoredRecord
    {
        public string name = "";
        /// Null while no kingdom is linked to the name.
        public string? userId;
        public PasswordHash? password;
        /// Rises with each sign-in on this computer, so that the greatest is the last.
        public long? used;
    }
}
