using Game.Widgets.Lists;

namespace Game.Leaderboards;

/// The result of updating a leaderboard. The local player's row, if there is one, is shown below the list.
public readonly record struct OnLeaderboardRefreshedArgs(
    bool isOk, ISmartScrollDataProvider dataProvider, LiveEventLeaderboardItemViewModel? localPlayerLeaderboardItemViewModel = null);
