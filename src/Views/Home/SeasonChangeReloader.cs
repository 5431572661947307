/*
 * Compares the current season's id with the one home was created with, and reloads the kingdom
 * scene when they differ. Update starts at most one reload at a time and only while the player is
 * idle; Reload waits, checks both conditions again, then loads the scene and carries zoom and
 * position over to the new map.
 */
using Engine;
using Engine.Input;
using Game.Empire.Buildings;
using Game.Empire.Panel;
using Game.News;
using Game.Players.Seasons;
using Game.Shell;
using Game.Widgets.Maps;
using Infrastructure.Wiring;

namespace Game.Home;

/// Reloads the kingdom when the season has changed, to update its appearance. Waits until the player is idle, and restores the map's position.
public sealed class SeasonChangeReloader : Component, IUpdate
{
    const double SecondsToSettle = 1.5;                           // waits for the clock check, which may correct the date

    [Inject] readonly ISeasonConfigManager seasons = null!;
    [Inject] readonly PopupCoordinator popups = null!;
    [Inject] readonly IGameSceneManager scenes = null!;
    [Inject] readonly MapViewRegistry maps = null!;
    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    string? shownSeason;
    bool isReloading;

    public required PinchableScrollRect map { get; init; }
    public required ConstructionPanelView builders { get; init; }

    string? Season => seasons.GetCurrentSeasonConfig()?.Id;

    bool IsPlayerBusy => !popups.IsPlayerIdle || touchDispatcher.IsLocked || touchDispatcher.Fingers.Any() || builders.IsPanelOpen
        || map.Object.GetAll<FloatingButtons>(includeInactive: false).Any(buttons => buttons.IsShown);

    /// <summary>
    /// Null stands for no season, so both the start and the end of a season count as a change.
    /// </summary>
    protected override void OnCreate() => shownSeason = Season;

    protected override void OnEnable() => isReloading = false;

    public void Update()
    {
        if (isReloading || Season == shownSeason || IsPlayerBusy) return;
        // Set before the task starts, so that the next frames don't start another.
        isReloading = true;
        _ = Run(Reload);
    }

    async Task Reload(CancellationToken token)
    {
        await Loop.Delay(SecondsToSettle, unscaled: true, token);
        // During the wait the date may have been corrected or the player become busy. Clearing the
        // flag lets Update try again later.
        if (Season == shownSeason || IsPlayerBusy)
        {
            isReloading = false;
            return;
        }
        // Read before loading, since the reload replaces this map; the new one is found by the
        // same identifier.
        var (zoom, position) = (map.Zoom, map.Position);
        if (await scenes.LoadKingdomScene(forceReloadScene: true) is null || maps.GetById(map.identifier) is not { } reloadedMap) return;
        reloadedMap.Zoom = zoom;
        reloadedMap.Position = position;
    }
}
