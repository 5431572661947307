using Game.Screens.Controllers;

namespace Game.Leaderboards;

/// Opens the leaderboard of a stage. Expects a StageLeaderboardView.State with the leaderboard's key as the state.
public interface IStageLeaderboardDialogUIController : IUIController<VoidPayload>;

public sealed class StageLeaderboardDialogUIController(UIControllerInjectedDependencies deps)
    : UIController<StageLeaderboardView, VoidPayload>(deps, StageLeaderboardDialogScene.Name), IStageLeaderboardDialogUIController;
