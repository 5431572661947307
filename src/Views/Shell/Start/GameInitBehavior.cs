/*
 * Takes the player from the loading screen to the kingdom. OnStart runs LoadGame, which awaits its
 * steps in order: Begin starts the loader, SignIn settles the online services, the loader
 * finishes, CheckVersion decides whether play is allowed, and EnterHome opens the prologue or the
 * kingdom. A step that returns false ends the start, and an exception leads to Fail. The steps
 * share the overlay: whoever stops it for a menu, a conflict or the story shows it again
 * afterwards.
 */
using Engine;
using Engine.Building;
using Game.Analytics;
using Game.Avatars;
using Game.Cloud;
using Game.CloudSaves.Linking;
using Game.Players;
using Game.Saves;
using Game.Saves.Files;
using Game.Settings;
using Game.StaticData;
using Game.Tutorials.Timelines;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Shell.Start;

/// Runs the start of the game behind the loading screen: online services, sign-in, loading the save, version check.
public sealed class GameInitBehavior : Component
{
    const double LongestWaitForRemoteValues = 2;
    /// <summary>
    /// The part of the progress bar that belongs to the loader: when it is half done, the bar shows
    /// .5 * .3 = .15.
    /// </summary>
    const float LoaderShare = .3f;

    [Inject] readonly GameLoader loader = null!;
    [Inject] readonly BackendReadinessWaiter backendWait = null!;
    [Inject] readonly VersionGate gate = null!;
    [Inject] readonly GameFlow flow = null!;
    [Inject] readonly IFirebaseManager backend = null!;
    [Inject] readonly CloudConflictManager conflicts = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly ISaveGameService saves = null!;
    [Inject] readonly SaveFileStore saveFileStore = null!;
    [Inject] readonly SaveOnQuit saveOnQuit = null!;
    [Inject] readonly IdleMemoryCleaner idleMemoryCleaner = null!;
    [Inject] readonly PlayerSettings settings = null!;
    [Inject] readonly IPlaySessionsCounter sessions = null!;
    [Inject] readonly IGameSceneManager scenes = null!;
    [Inject] readonly ILoadingProgressOverlay overlay = null!;
    [Inject] readonly ISupportMailSender supportMailSender = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;
    [Inject] readonly IPrologue prologue = null!;
    [Inject] readonly IHeroesPreloader heroes = null!;
    /// <summary>
    /// Optional: without it, CheckVersion skips the wait for the content checks.
    /// </summary>
    [Inject] readonly BackgroundContentValidation? contentValidation = null;

    public required TemplateInstantiator<StartupSignInMenu> menuTemplate { get; init; }

    protected override void OnStart() => SleepTimeoutController.PreventSleepWhile(LoadGame).Forget();

    /// Loads the game and opens the kingdom. Must continue even when the kingdom's scene has replaced this one. If loading fails, the loading screen stays
    /// visible behind an error dialog.
    async Task LoadGame()
    {
        ShowOverlay();
        try
        {
            Begin();
            if (!await SignIn()) return;
            // Not awaited, since it must watch for a conflict while the loader is running. It ends
            // by itself when the game is ready.
            HideOverlayDuringConflict().Forget();
            if (await loader.WaitForLoadingComplete() && await CheckVersion()) await EnterHome();
        }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, nameof(GameInitBehavior));
            Fail();
        }
    }

    void Begin()
    {
        BugsnagWrapper.SetContextScene(InitScene.Name);
        CustomGameLogManager.AddToStartupLog("Init-Start");
        analytics.Report("InitSceneStart", ("FirebaseState", $"{backend.Status}"));
        settings.UpdateFramerate();
        saveOnQuit.Watch();
        idleMemoryCleaner.Watch();
        TestSavePathWritability().Forget();
        Listen(() => loader.onProgress += ShowProgress, () => loader.onProgress -= ShowProgress);
        Listen(() => loader.OnBlocked += HandleBlockedGame, () => loader.OnBlocked -= HandleBlockedGame);
        // Comes after the subscriptions, so that no progress or block event is missed. Loading
        // thus starts before the sign-in is settled.
        loader.StartLoading();
    }

    async Task<bool> SignIn()
    {
        await backendWait.WaitForFirebaseLoading();
        analytics.Report("InitSceneLoading", ("FBStatus", (int)backend.Status),
            ("localData", saveFileStore.HoldsAnything), ("FirebaseState", $"{backend.Status}"));
        // A delayed check means that the player chose to play offline, so the start continues
        // without a sign-in.
        if (backend.WasCheckDelayed || backend.Status == FirebaseStates.Ready) return true;
        // The wait above ends only in a few states, so what remains here is an error.
        if (backend.Status != FirebaseStates.WaitingForAuthChoice)
        {
            CustomGameLogManager.AddToStartupLog($"Init-FirebaseIncomplete-{backend.Status}");
            VududuzLogger.LogReportedError("GameInitBehaviour: init game error, see breadcrumbs.");
            Fail();
            return false;
        }
        var menu = menuTemplate.Create(Object);
        overlay.StopLoading();
        // The overlay returns even if the menu throws, so the error dialog has the loading screen
        // behind it.
        try { await menu.Choose(); }
        finally { ShowOverlay(); }
        // The choice can set the online services to work again, so they get a new wait with its
        // own time limits.
        await backendWait.WaitForFirebaseLoading();
        return true;
    }

    /// Hides the loading screen while the player is choosing between the device's and the account's save.
    async Task HideOverlayDuringConflict()
    {
        // Whichever comes first decides: if the game is ready without a conflict, the overlay is
        // left alone.
        await Loop.Until(() => conflicts.IsConflictOpen || loader.IsGameReady, DestroyToken);
        if (loader.IsGameReady) return;
        overlay.StopLoading();
        await Loop.Until(() => !conflicts.IsConflictOpen, DestroyToken);
        ShowOverlay();
    }

    async Task<bool> CheckVersion()
    {
        CustomGameLogManager.AddToStartupLog("Init-CheckState");
        // Waits for the content checks before anything is decided. If they throw, LoadGame reports
        // it and calls Fail.
        if (contentValidation != null) await contentValidation.Checks;
        if (players.LocalPlayer!.data.isPermanentlyBlocked)
        {
            analytics.ReportBlockedPlayerFromPlaying("Permanently Blocked");
            StartupErrorDialogs.ReportClosedAccount(supportMailSender);
            return false;
        }
        // Offline there is nothing to wait for, so this is true at once. Online, the wait is
        // limited, and the version check then uses the values at hand.
        bool AreRemoteValuesReady() => backend.Status != FirebaseStates.Ready || backend.RemoteConfigManager.State != RemoteValuesState.Init;
        if (!AreRemoteValuesReady()) await Loop.Until(AreRemoteValuesReady, LongestWaitForRemoteValues);
        var state = gate.CheckState();
        gate.ConfigureLogger();
        if (state != VersionStates.Normal) gate.Report(state);
        if (state == VersionStates.Block)
        {
            StartupErrorDialogs.DemandUpdate();
            return false;
        }
        if (state == VersionStates.Recommend)
        {
            var updateDialog = StartupErrorDialogs.RecommendUpdate();
            // A recommended update only delays the start: the game continues once the dialog is
            // gone.
            await Loop.Until(() => !updateDialog.IsDisplayedInStack);
        }
        // Lifted only here, so a blocked account or a version that must be updated never gets this
        // far. EnterHome saves, so it must come later.
        saves.Blocks.Lift(SaveBlockReason.BeforeTheGate);
        analytics.Report("ToggleSaveStatePostInit", ("versionState", $"{state}"), ("isSavingEnabled", saves.IsSavingEnabled));
        return true;
    }

    /// Opens the kingdom. Players without any heroes start a new game. Those who left during the intro return to it.
    async Task EnterHome()
    {
        var player = players.LocalPlayer!;
        sessions.Increment();
        analytics.UpdateUserProperty("SessionNumber", sessions.Count);
        if (player.AllCharacters.Count == 0)
        {
            analytics.ReportNewGame();
            flow.StartInExploreZone();
            flow.SetInitialParty(GameFlow.InitialParty);
            await saves.TrySaveDurably();                         // saved, in case the player quits now
        }
        // Both conditions must hold: a player with 10 XP skips the prologue even if the intro
        // isn't marked as finished.
        if (player.data is { didFinishIntroStage: false, playerXp: 0 })
        {
            heroes.PreloadTutorialHeroes().Forget();              // loads the tutorial's heroes while the first battle is starting
            var story = prologue.Play();
            overlay.StopLoading();                                // the story has its own loading screen
            await story;
            ShowOverlay(isInTheDark: true);
        }
        // Set only after the story has ended, so that quitting during it leads back to it at the
        // next start.
        player.data.didFinishIntroStage = true;
        saves.Save();
        CustomGameLogManager.AddToStartupLog("Init-Map");
        // Null means that the scene couldn't be opened.
        if (await scenes.LoadKingdomScene(isFromSplash: true) is null)
        {
            Fail();
            return;
        }
        overlay.StopLoading();
        // Purged only after success, so that the log still holds the steps of a failed start.
        CustomGameLogManager.PurgeStartupLog();
    }

    void ShowOverlay(bool isInTheDark = false)
    {
        if (isInTheDark) overlay.KeepDarkBackground();
        else overlay.ShowSplashBackground();
        overlay.LoadingDescription = "Loading.Connecting".Translate();
        overlay.StartLoading();
    }

    void ShowProgress(float progress, string text)
    {
        overlay.UpdateProgress(progress * LoaderShare);
        overlay.LoadingDescription = text;
    }

    void HandleBlockedGame()
    {
        analytics.Report("BlockPlayerFirebaseError");
        StartupErrorDialogs.DemandUpdate();
    }

    void Fail()
    {
        // Blocks saving before the dialog appears, so that a game that is only partly loaded
        // doesn't replace the save.
        saves.Blocks.Add(SaveBlockReason.NotPlayable);
        StartupErrorDialogs.ReportError(supportMailSender);
    }

    /// Reports to analytics whether the save folder is writable. Runs on another thread, since that can take long.
    async Task TestSavePathWritability()
    {
        var (result, freeSpace, detail) = await Task.Run(saveFileStore.TestWriting);
        analytics.ReportSaveDataPathWriteTest(result, freeSpace, detail);
    }
}
