/*
 * Controls the screen with a dungeon's levels and serves requests for the dialog of a single
 * level. Open first brings the shown difficulty in line with the request, then fires the signal
 * for the dialog, whose scene is listed for preloading.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Game.Stages;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Dungeons.Levels;

sealed class DungeonLevelsUIController(
    UIControllerInjectedDependencies deps, RovuvodeStageInfoViewModel.Factory stageInfos, IRovuvodeProgressManager progress, IRovuvodeDifficultyHolder shown,
    IProjectContextSignalBus signals)
    : AbstractUIController<RovuvodeLevelsScreenView, RovuvodeLevelsState>(deps, DungeonLevelsScene.Name), IRoute<ShowDungeonStageSignal>
{
    protected override IReadOnlyList<string> DependenciesToPreload => [BattleStageInfoScene.Name];

    public Task Open(ShowDungeonStageSignal signal)
    {
        // After a boss's last level, the request can name a harder difficulty than the one shown.
        // It is then marked as visited and stored in the holder before the dialog is requested.
        if (signal.Difficulty != shown.GetForStage(signal.Stage))
        {
            progress.MarkDifficultyVisited(signal.Stage.RovuvodeType, signal.Difficulty);
            shown.Difficulty = signal.Difficulty;
        }
        signals.TryFire(new ShowBattleStageInfoSignal(stageInfos.Create(signal.Stage, signal.TopPanelState, signal.Booster)));
        return Task.CompletedTask;
    }
}

sealed class RovuvodeLevelsSceneInstaller() : SceneInstaller(DungeonLevelsScene.Name)
{
    public override void Install(Container services)
    {
        services.BindAll<RovuvodeScrollableLevelsListViewModel>();
        services.BindAll<RovuvodeDifficultyPickerViewModel>();
    }
}
