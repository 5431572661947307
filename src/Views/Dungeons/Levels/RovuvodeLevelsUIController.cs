/*
 * Connects the dungeon screen to the navigation: it names the scenes, binds the view models that
 * the list and the picker share, and handles the request to show a stage by starting it at once
 * instead of opening its dialog.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Game.Stages;
using Infrastructure.Wiring;

namespace Game.Dungeons.Levels;

sealed class RovuvodeLevelsUIController(
    UIControllerInjectedDependencies deps, RovuvodeStageInfoViewModel.Factory stageInfos, IRovuvodeProgressManager progress, IRovuvodeDifficultyHolder shown)
    : AbstractUIController<RovuvodeLevelsScreenView, RovuvodeLevelsState>(deps), IRoute<ShowRovuvodeStageSignal>
{
    public override string SceneName => RovuvodeLevelsScene.Name;
    protected override IReadOnlyList<string> DependenciesToPreload => [BattleStageInfoScene.Name];

    /// After a victory the party that has won stands ready: the dialog of the level would only be one press more.
    public Task Open(ShowRovuvodeStageSignal signal)
    {
        // If the difficulty is already the one shown, neither the visit nor the difficulty is
        // written again.
        if (signal.Difficulty != shown.GetForStage(signal.Stage))
        {
            progress.MarkDifficultyVisited(signal.Stage.RovuvodeType, signal.Difficulty);
            shown.Difficulty = signal.Difficulty;
        }
        stageInfos.Create(signal.Stage, signal.TopPanelState, signal.Booster).OnStartButtonClicked();
        return Task.CompletedTask;
    }
}

sealed class RovuvodeLevelsSceneInstaller() : SceneInstaller(RovuvodeLevelsScene.Name)
{
    public override void Install(Container services)
    {
        // The view of the list injects the first, and the second reads the selected dungeon from
        // it.
        services.BindAll<RovuvodeScrollableLevelsListViewModel>();
        services.BindAll<RovuvodeDifficultyPickerViewModel>();
    }
}
