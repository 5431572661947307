using Game.Widgets.Lists;

namespace Game.Leaderboards;

/// A look at the server has ended. The own row, if there is one, is pinned below the list.
public readonly record struct OnLeaderboardRefreshedArgs(
    bool isOk, ISmartScrollDataProvider dataProvider, LiveEventLeaderboardItemViewModel? localPlayerLeaderboardItemViewModel = null);
