using Game.Screens.Controllers;

namespace Game.Leaderboards;

/// The board's key comes in the state.
public interface IStageLeaderboardDialogUIController : IUIController<VoidPayload>;

public sealed class StageLeaderboardDialogUIController(UIControllerInjectedDependencies deps)
    : UIController<StageLeaderboardView, VoidPayload>(deps, StageLeaderboardDialogScene.Name), IStageLeaderboardDialogUIController;
