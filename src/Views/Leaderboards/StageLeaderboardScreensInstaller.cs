/*
 * Registers the stage leaderboard's dialog controller, view model and row factory, and adds its
 * button to the result screen.
 */
using Game.Completion.Results;
using Infrastructure.Wiring;

namespace Game.Leaderboards;

sealed class StageLeaderboardScreensInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<StageLeaderboardDialogUIController>();
        services.Bind<StageLeaderboardViewModel>();
        services.Bind<StageLeaderboardItemViewModel.Factory>();
        services.Bind<IResultScreenAddition, ResultScreenLeaderboardButton>();
    }
}
