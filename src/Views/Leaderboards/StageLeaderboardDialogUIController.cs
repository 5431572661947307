using Game.Screens.Controllers;

namespace Game.Leaderboards;

/// Opens the leaderboard of a stage. The state contains the leaderboard's key.
public interface IStageLeaderboardDialogUIController : IUIController<VoidPayload>;

public sealed class StageLeaderboardDialogUIController(UIControllerInjectedDependencies deps)
    : UIController<StageLeaderboardView, VoidPayload>(deps, StageLeaderboardDialogScene.Name), IStageLeaderboardDialogUIController;
