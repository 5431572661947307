/*
 * Signs the player in to Firebase and keeps the other cloud code in step with the current user.
 * AuthenticateAnonymously waits for the dependency check, signs in and tries again after a failed
 * sign-in. OnAuthStateChanged then passes the new user ID on, opens the database and resumes the
 * listeners. Login is a separate call to the server, and its success sets state.IsLoggedIn, for
 * which other calls wait. Work on an existing account runs through Succeeds, which turns
 * exceptions and timeouts into false.
 */
using Game.CloudSaves.Linking;
using Game.Players;
using Game.Saves;
using Game.Shell;
using Infrastructure.Cloud;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Cloud;

public sealed partial class FirebaseManager
{
    public const string LoginFunction = "users-login";

    const double ReloadCurrentUserTimeout = 10, SecondsForTheCheck = 5, SecondsBetweenSignUps = 5;

    /// <summary>
    /// Reset at the start of each attempt, so a delayed retry does nothing if another attempt is
    /// running or has succeeded by then.
    /// </summary>
    bool didSignUpFail;

    public string? UserId => state.UserId;
    public bool IsAuthenticated => backend.IsAuthenticated;
    public string? LastForeignCredentialOwnerUid => linker.Value.LastForeignCredentialOwnerUid;

    public void AuthenticateAnonymously(Action<bool>? callback = null) => SignInAnonymously(callback).Forget();

    /// <summary>
    /// Both values are false if the call fails.
    /// </summary>
    public async Task<(bool success, bool isBetaUpgrade)> Login(IPlayer player)
    {
        var parameters = backend.GetFunctionParamsDict();
        // An exception here is reported but doesn't stop the login, which continues with the
        // parameters filled in so far.
        try { loginData.Value.Fill(parameters, player, UserDeviceToken); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, "PopulateLoginDataDictionary"); }

        var outcome = (false, false);
        diagnostics.OnLoginStarted();
        // Must not require a login, since the success handler below is what sets IsLoggedIn and
        // the call would wait for itself. One of the handlers has run by the time the await ends,
        // so the outcome is set.
        await backend.ExecuteRemoteFunctionWithData(LoginFunction, parameters, loginRequired: false, onSuccess: response =>
        {
            state.IsLoggedIn = true;
            diagnostics.OnLoginSucceeded();
            RestoredSaveGuard.ClearDeletedUser(UserId);
            // A missing entry, or one that isn't a boolean, counts as false.
            outcome = (true, (response as Dictionary<object, object?>)?.GetValueOrDefault("isBetaUpgrade") is true);
        }, onFailure: error =>
        {
            VududuzLogger.LogWarning($"Login error - {error.message}");
            diagnostics.OnLoginFailed(error.message);
        });
        return outcome;
    }

    public bool IsUserLoggedInWithProvider(string provider) => IsAuthenticated && cloud.Auth.CurrentUser?.Providers.Contains(provider) == true;

    public Task<bool> UnlinkCloudProvider(string providerId) => Succeeds(() => cloud.Auth.Unlink(providerId), "UnlinkCloudProvider: exception");

    /// <summary>
    /// Unlinks one provider after another. A failure is stored as false for that provider and
    /// doesn't stop the rest; without a user the result is empty.
    /// </summary>
    public async Task<Dictionary<string, bool>> UnlinkAllCloudProviders()
    {
        Dictionary<string, bool> results = [];
        foreach (var provider in cloud.Auth.CurrentUser?.Providers ?? []) results[provider] = await UnlinkCloudProvider(provider);
        return results;
    }

    public Task<bool> ReloadCurrentUser() => Succeeds(cloud.Auth.Reload, "ReloadCurrentUser failed", ReloadCurrentUserTimeout);

    public Task<bool> ReturnToPreviousUser() => Succeeds(cloud.Auth.ReturnToPreviousUser, "ReturnToPreviousUser failed");

    public Task<bool> DeleteAccount() => Succeeds(cloud.Auth.DeleteAccount, "DeleteAccount failed");

    public void SignOutOfFirebase()
    {
        // The game's own user ID is cleared in either case, even if nobody was signed in.
        if (IsAuthenticated) cloud.Auth.SignOut();
        GameFlow.ClearUserID();
    }

    /// <summary>
    /// The callback isn't called after a failure; otherwise it learns whether a user is signed in.
    /// </summary>
    async Task SignInAnonymously(Action<bool>? callback)
    {
        didSignUpFail = false;
        if (!await frameScheduler.TryWaitUntil(() => state.IsDependencyCheckOk, SecondsForTheCheck))
        {
            VududuzLogger.LogWarning("Cannot connect to firebase, authentication not initalized");
            didSignUpFail = true;
            Status = FirebaseStates.Error;
            return;
        }

        try
        {
            if (!IsAuthenticated)                                 // the dependency check may have signed a user in
            {
                Status = FirebaseStates.Authenticating;
                // A sign-in that takes too long ends in the handler below like any other failure.
                await cloud.Auth.SignInAnonymously().Within(frameScheduler);
            }
        }
        catch (Exception e)
        {
            VududuzLogger.LogWarning($"Cannot connect to firebase - {e}");
            CustomGameLogManager.AddToStartupLog("Firebase-connectAnonymouslyException");
            CustomGameLogManager.AddToStartupLog(e.Message);
            didSignUpFail = true;
            Status = FirebaseStates.Error;
            SignUpAgain().Forget();
            return;
        }
        callback?.Invoke(IsAuthenticated);
    }

    /// Tries to sign up again after a delay. Without a connection it does nothing, since restoring the connection starts the next attempt.
    async Task SignUpAgain()
    {
        await frameScheduler.Delay(SecondsBetweenSignUps, unscaled: true);
        if (didSignUpFail && connection.IsConnectedToInternet) AuthenticateAnonymously();
    }

    void OnAuthStateChanged()
    {
        var userId = cloud.Auth.CurrentUser?.UserId;
        // Notifications that don't change the user end here, so the steps below run once per
        // change.
        if (userId == UserId) return;
        if (userId == null)
        {
            GameDataManager.SignInStatus = GameDataManager.SignInMethods.Unknown;
            owners.Value.OnSignedOut();
            Status = FirebaseStates.WaitingForAuthChoice;         // UserId still belongs to the user who is leaving
        }
        // The two copies must change together: backend.UserId decides IsAuthenticated, while
        // state.UserId is what UserId returns. The steps below read both.
        backend.UserId = state.UserId = userId;
        BugsnagWrapper.Breadcrumb($"Firebase.SetUserId to {userId}");
        if (userId == null) return;

        ConfigurePerformanceReporting(userId);
        owners.Value.OnSignedIn(userId);
        BugsnagWrapper.SetUser(userId);
        players.RunWhenLocalPlayerReady(player => BugsnagWrapper.SetPlayerName(player.name ?? ""));
        GameDataManager.SignInStatus = IsUserLoggedInWithProvider(IPlayerAccount.ProviderId)
            ? GameDataManager.SignInMethods.PlatformCloud
            : GameDataManager.SignInMethods.NoPlatformCloud;
        // Must come before the listeners below, which need the database reference.
        EstablishDatabaseConnection();
        FollowDeniedPlayers();
        if (listeningUserId != null) StartListeningToUpdates();            // messages may have been denied while the player was signed in to another account
        // Set last, so that whoever reacts to the status finds the database and the listeners in
        // place.
        Status = FirebaseStates.Ready;
    }

    /// <summary>
    /// Returns false without starting the work if nobody is signed in. A timeout is also reported
    /// to the connection manager, as a sign that the server doesn't respond.
    /// </summary>
    async Task<bool> Succeeds(Func<Task> work, string failure, double seconds = TaskTimeoutExtensions.DefaultSeconds)
    {
        if (!IsAuthenticated) return false;
        try
        {
            await work().Within(frameScheduler, seconds);
            return true;
        }
        catch (Exception e)
        {
            BugsnagWrapper.BreadcrumbException(failure, e);
            if (e is TimeoutException) connection.ReportNoResponse();
            return false;
        }
    }
}
