using Backend.Arenas;
using Backend.Chats;
using Backend.Users;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Logging;

namespace Backend;

/// A client's connection to the online world. Its permissions depend only on the user who is signed in, never on a parameter of a request.
public sealed partial class Session(World world, UserLimits? limits = null)
{
    readonly UserLimits limits = limits ?? new();
    string? previousUserId, language;

    public string? UserId { get; private set; }

    string RequiredUserId => UserId ?? throw Denied();

    public CloudUser SignInAnonymously() => Enter(world.Transact(() => world.Accounts.Find(UserId) ?? world.Accounts.SignUp()));

    public CloudUser SignIn(CloudCredential credential) => Enter(world.Transact(() => world.Accounts.OwnerOf(credential)));

    public CloudUser? ReturnToPreviousUser()
    {
        var user = world.Transact(() => world.Accounts.Find(previousUserId));
        (UserId, previousUserId) = (user?.UserId, null);
        return user;
    }

    /// The id of the user whom this credential signs in. Empty if no user has its account name yet.
    public string FindOwner(CloudCredential credential) => world.Transact(() => world.Accounts.FindOwner(credential)) ?? "";

    /// Links an account name with its password to the user. From then on, only they let other machines in: all tokens become invalid.
    public CloudUser Link(CloudCredential credential) => world.Transact(() =>
    {
        var user = world.Accounts.Link(RequireUser().UserId, credential);
        world.Tokens.EndAll(user.UserId);
        return user;
    });

    public CloudUser Unlink(string providerId) => world.Transact(() => world.Accounts.Unlink(RequireUser().UserId, providerId));

    public void SignOut() => (UserId, previousUserId, verified) = (null, null, null);

    public void DeleteAccount()
    {
        world.Transact(() => world.Delete(RequiredUserId));
        SignOut();
    }

    public string Call(string deployedName, string parameters)
    {
        try
        {
            // in a transaction of its own, since a refused call is rolled back
            if (UserId != null && FunctionRouter.NeedsSimulation(deployedName)) world.Transact(() => world.PlayerSimulation?.CatchUp());
            return world.Transact(() =>
            {
                var call = Backend.Call.Of(world.Accounts.Find(UserId), parameters, world.Clock.Now.toTimestamp(), limits);
                var requestedLanguage = Backend.Call.Optional<string>(call.Data, "langCode") ?? language;
                // remembers the language before the first message is written
                if (requestedLanguage != language) ChatRepository.RememberLanguage(world.Store, ChatRepository.World, requestedLanguage);
                var answer = ApplyStorageLimit(() => world.Router.Call(deployedName, call));
                world.Store.NoteVisit(call.UserId, call.Now);
                language = requestedLanguage;
                return answer;
            });
        }
        // no answer, so the game calls again later
        catch (CloudException e) when (e.Code == CloudException.Unavailable) { throw; }
        catch (Exception e)
        {
            if (e is not (FunctionException or CloudException)) VududuzLogger.LogReportedException(e, deployedName);
            var functionException = e as FunctionException ?? new(0, "The server has failed");
            throw new CloudException(functionException.Code, functionException.ToJson());
        }
    }

    /// Returns the next simulated battle that must be fought and settled before this server function can be called. Call it again after each battle, until it
    /// returns null. Battles are handled one at a time, so that a long absence delays no frame.
    public PendingBattleSimulation? BattleBefore(string deployedName) => UserId == null || !FunctionRouter.MayHavePendingBattles(deployedName) ? null
        : world.Transact(() => world.Router.NextPendingBattle(deployedName, UserId, world.Clock.Now.toTimestamp()));

    public void Settle(PendingBattleSimulation battle) => world.Transact(battle.Settle);

    /// Signs in a user without any proof. Only for a host that has checked him itself.
    internal CloudUser Enter(CloudUser user)
    {
        if (user.UserId != UserId) (previousUserId, UserId) = (UserId, user.UserId);
        return user;
    }

    /// The signed-in user. Throws if another device has deleted the account.
    CloudUser RequireUser() => world.Accounts.Find(UserId) ?? throw Denied();

    static CloudException Denied() => new(CloudException.PermissionDenied, "Permission denied");
}
