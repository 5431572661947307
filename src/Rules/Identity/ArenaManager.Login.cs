using Game.Characters;
using Game.Cloud;
using Game.Players;
using Game.Shell;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Identity;

/// The part that logs the player in and changes his name.
public sealed partial class ArenaManager
{
    const double FirstPause = 10, LongestPause = 180;

    bool isLoginPending, isTryingAgain;
    string? loggedInUser;

    /// Logs in, but waits for the end of a running battle. Does nothing if the same account has logged in less than a quarter of an hour ago.
    public async Task LoginToFirebase()
    {
        if (isLoginPending) return;
        isLoginPending = true;
        try { await frameScheduler.TryWaitUntil(() => scenes?.IsSceneLoaded(IGameSceneManager.BATTLE_SCENE) != true, double.PositiveInfinity); }
        finally { isLoginPending = false; }

        analytics.ReportClientLoginBegin(backend.Status);
        diagnostics.OnLoginFlowStarted();
        var player = players.LocalPlayer ?? await players.LocalPlayerAsync;
        var (success, user) = (false, backend.UserId);
        if (HasJustLoggedIn(player)) diagnostics.OnLoginSkipped(LoginWaitDiagnostics.SKIP_RECENT_LOGIN);
        else
        {
            var login = backend.Login(player);
            statuses.UpdateCharacterGlobalStatuses(player);
            (success, _) = await login;
        }

        if (application.IsQuitting) return;
        analytics.ReportClientLoginResponse(success, success ? "" : backend.GetLastErrorByFuncName(FirebaseManager.LoginFunction), backend.Status);
        if (success) (player.LastLogin, loggedInUser) = (clock.Now, user);
        else if (!HasJustLoggedIn(player)) TryLoginAgain(player).Forget();
        UpdateOnlineParty();
    }

    /// Changes the player's name immediately. If the server rejects it, the old name is restored and false is returned. If the server can't be reached,
    /// returns null, and the name is sent with the next login. With shouldIncrementNameChanges, the change is counted, since only the first one is free.
    public async Task<bool?> ChangePlayerName(string name, bool shouldIncrementNameChanges)
    {
        if (players.LocalPlayer is not { } player)
        {
            VududuzLogger.LogReportedError("Unexpected, player is null during ChangePlayerName");
            return false;
        }
        if (string.IsNullOrEmpty(name)) return false;

        var (oldName, step) = (player.name, shouldIncrementNameChanges ? 1 : 0);
        SetName(name, step);
        var answer = await backend.SaveCurrentPlayer(localArenaPlayer);
        if (answer == false) SetName(player.name == name ? oldName : player.name, -step);
        return answer;

        void SetName(string? taken, int changes)
        {
            player.data.nameChanges += changes;
            player.name = taken;
            saves.Save();
        }
    }

    /// True if the player has recently logged in with the current account. A new account always needs a login of its own, since the server doesn't know the
    /// player's name without it.
    bool HasJustLoggedIn(IPlayer player) =>
        loggedInUser == backend.UserId && (clock.Now - player.LastLogin).Duration().TotalMinutes < GameConsts.ArenaValues.MINUTES_TO_REAUTH;

    /// Repeats the login until it succeeds, since all online features wait for it.
    async Task TryLoginAgain(IPlayer player)
    {
        if (isTryingAgain) return;
        isTryingAgain = true;
        for (var pause = FirstPause; !HasJustLoggedIn(player); pause = Math.Min(2 * pause, LongestPause))
        {
            var wasGone = false;
            // logs in again after a pause, or as soon as the connection is restored
            await frameScheduler.TryWaitUntil(() => (wasGone |= !connection.IsConnectedToInternet) && connection.IsConnectedToInternet, pause);
            if (connection.IsConnectedToInternet) await LoginToFirebase();
        }
        isTryingAgain = false;
        await RefreshCurrentPlayer();                             // before the login, the player's data couldn't be fetched either
    }

    /// Generates a default name from a hero's name and a number, based on the Adler-32 checksum of the id.
    public static string GenerateUserName(string userId)
    {
        const uint Prime = 65521;
        var (a, b) = (1u, 0u);
        foreach (var unit in userId)
        {
            a = (a + unit) % Prime;
            b = (b + a) % Prime;
        }
        var sum = b << 16 | a;
        var heroes = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.Where(hero => hero.type == CharacterTypes.CharacterTypeHero)
            .ToList();
        return $"{heroes[(int)(sum / 10_000 % heroes.Count)].displayName} {sum % 10_000}";
    }
}
