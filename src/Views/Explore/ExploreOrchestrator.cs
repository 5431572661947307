/*
 * Keeps track of the land being explored and runs entering and leaving it as two stored tasks.
 * StartExplore records the land and starts Enter, which loads the scene or undoes the state on
 * failure. EndExplore starts Leave, which first waits for Enter. Both directions store the
 * location in the player's data, from which ExploreSceneIntroLoader decides after a restart
 * whether to return to the land.
 */
using Engine;
using Game.Explore.Land;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Game.Screens;
using Game.Screens.Dialogs;
using Game.Shell;
using Game.Shell.Loading;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Explore;

public sealed class ExploreOrchestrator(
    IGameSceneManager scenes, IScreensStackManager stack, ILoadingProgressOverlay overlay,
    ILocalPlayerProvider players, IPlayerSideQuestManager quests, ISaveGameService saves, Scene gameScene) : IExploreOrchestrator
{
    /// <summary>
    /// Both start as completed, so EndExplore also works before the first StartExplore: it waits
    /// for nothing and returns because IsInExplore is false.
    /// </summary>
    Task entering = Task.CompletedTask, leaving = Task.CompletedTask;

    public ExploreInfo? CurrExploreInfo { get; private set; }
    public bool IsInExplore { get; private set; }

    public void StartExplore(ExploreInfo exploreInfo)
    {
        if (IsInExplore) return;
        (CurrExploreInfo, IsInExplore) = (exploreInfo, true);
        SaveLocation(isInside: true);
        (entering = gameScene.Loop.Begin(Enter)).Forget();
    }

    /// <summary>
    /// Callers during a running departure get the same task, so the scene is unloaded once even if
    /// several ask for it.
    /// </summary>
    public Task EndExplore() => leaving.IsCompleted ? leaving = gameScene.Loop.Begin(Leave) : leaving;

    /// Loads the land that the player wants to explore. If that fails, he stays in the kingdom.
    async Task Enter()
    {
        var zone = CurrExploreInfo!.exploreZoneData;
        LandGroundRenderer.PreloadAround(gameScene, zone, ExploreMapObject.PlaceOf(players.LocalPlayer!, zone));
        // Null means that the scene could not be loaded. The lines below then take back what
        // StartExplore has set and saved.
        if (await scenes.LoadExploreScene() is not null) return;
        IsInExplore = false;
        SaveLocation(isInside: false);
        CharacterAlertDialog.LoadDialog("Explore.WayBlocked".Translate());
    }

    async Task Leave()
    {
        await entering;
        // Entering may have failed during the wait, in which case no scene is left to unload.
        if (!IsInExplore) return;
        SaveLocation(isInside: false);
        stack.CloseAllScreens(IGameSceneManager.EXPLORE_SCENE);
        await LoadingFadeOverlay.Close(overlay, gameScene.Loop, "Loading.EnteringMap");
        try { await scenes.UnloadScene(IGameSceneManager.EXPLORE_SCENE); }
        finally
        {
            // Reset only after unloading, so StartExplore is ignored until then. The finally block
            // also closes the loading screen if unloading fails.
            IsInExplore = false;
            overlay.StopLoading();
        }
    }

    /// <summary>
    /// The flag is set first, so the quests and the saved game both see the new location.
    /// </summary>
    void SaveLocation(bool isInside)
    {
        players.LocalPlayer!.data.shouldLoadIntoExplore = isInside;
        quests.NotifyQueryMissions();                             // a quest may require the player to return to the kingdom
        saves.Save();
    }
}
