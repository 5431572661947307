using Backend.Arenas;
using Backend.Chats;
using Backend.Users;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Logging;

namespace Backend;

/// One game's connection to the world. What it may call, read, hear and write follows from who has signed in here, never from a parameter.
public sealed partial class Session(World world, SessionLimits? limits = null)
{
    readonly SessionLimits limits = limits ?? new();
    string? previousUserId, language;

    public string? UserId { get; private set; }

    string Me => UserId ?? throw Denied();

    public CloudUser SignInAnonymously() => Enter(world.Transact(() => world.Accounts.Find(UserId) ?? world.Accounts.SignUp()));

    public CloudUser SignIn(CloudCredential credential) => Enter(world.Transact(() => world.Accounts.OwnerOf(credential)));

    public CloudUser? ReturnToPreviousUser()
    {
        var user = world.Transact(() => world.Accounts.Find(previousUserId));
        (UserId, previousUserId) = (user?.UserId, null);
        return user;
    }

    /// Empty for a name that nobody has yet.
    public string FindOwner(CloudCredential credential) => world.Transact(() => world.Accounts.FindOwner(credential)) ?? "";

    public CloudUser Link(CloudCredential credential) => world.Transact(() => world.Accounts.Link(User().UserId, credential));

    public CloudUser Unlink(string providerId) => world.Transact(() => world.Accounts.Unlink(User().UserId, providerId));

    public void SignOut() => (UserId, previousUserId, proven) = (null, null, null);

    public void DeleteAccount()
    {
        world.Transact(() => world.Delete(Me));
        SignOut();
    }

    public string Call(string deployedName, string parameters)
    {
        try
        {
            return world.Transact(() =>
            {
                var call = Backend.Call.Of(world.Accounts.Find(UserId), parameters, world.Clock.Now.toTimestamp(), limits);
                var spoken = Backend.Call.Optional<string>(call.Data, "langCode") ?? language;
                if (spoken != language) ChatRepository.RememberLanguage(world.Store, ChatRepository.World, spoken);       // before anybody talks in it
                var answer = Keep(() => world.Router.Call(deployedName, call));
                world.Store.NoteVisit(call.UserId, call.Now);
                language = spoken;
                return answer;
            });
        }
        catch (Exception e)
        {
            if (e is not (FunctionException or CloudException)) VududuzLogger.LogReportedException(e, deployedName);
            var functionException = e as FunctionException ?? new(0, "The server has failed");
            throw new CloudException(functionException.Code, functionException.ToJson());
        }
    }

    /// Null when the function can be called at once.
    /// Else the battle is to be fought and settled first, and then this asked again: so a long absence holds up no frame.
    public PendingBattle? BattleBefore(string deployedName) => UserId == null || !FunctionRouter.MayHavePendingBattles(deployedName) ? null
        : world.Transact(() => world.Router.NextPendingBattle(deployedName, UserId, world.Clock.Now.toTimestamp()));

    public void Settle(PendingBattle battle) => world.Transact(battle.Settle);

    /// Only for a host that vouches for the user.
    internal CloudUser Enter(CloudUser user)
    {
        if (user.UserId != UserId) (previousUserId, UserId) = (UserId, user.UserId);
        return user;
    }

    /// Another device may have deleted the account.
    CloudUser User() => world.Accounts.Find(UserId) ?? throw Denied();

    static CloudException Denied() => new(CloudException.PermissionDenied, "Permission denied");
}
