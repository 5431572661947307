using Game.Screens.Controllers;

namespace Game.Leaderboards;

/// The state contains the leaderboard's key.
public interface IStageLeaderboardDialogUIController : IUIController<VoidPayload>;

public sealed class StageLeaderboardDialogUIController(UIControllerInjectedDependencies deps)
    : UIController<StageLeaderboardView, VoidPayload>(deps, StageLeaderboardDialogScene.Name), IStageLeaderboardDialogUIController;
