/*
 * Connects the shared leaderboard view to the guild leaderboard's view model and supplies its
 * messages. The messages are computed when read, so they follow the view model's current type and
 * connection state.
 */
using Game.Leaderboards;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Guilds.Leaderboards;

public sealed class GuildLeaderboardBoardView : LeaderboardView
{
    [Inject] readonly GuildLeaderboardViewModel viewModel = null!;

    protected override ILeaderboardViewModel ViewModel => viewModel;
    protected override string ErrorMessage => (viewModel.IsOffline ? "Cloud.NoInternerConnectionMessage" : "Guilds.GenericErrorMessage").Translate();
    protected override string EmptyMessage
        => (viewModel.Type == GuildLeaderboardType.Activity ? "Guilds.Leaderboard.EmptyActivity" : "Guilds.Leaderboard.Empty").Translate();
    protected override bool ShowLoadingBackground => false;
    protected override SKColor? LoadingSpinnerColor => SKColors.Black;

    public void Refresh(GuildLeaderboardType type)
    {
        SetRefreshingState();
        // The view model ignores outdated answers, so Refresh may be called again while one is
        // loading.
        _ = Run(token => viewModel.Refresh(type, token));
    }
}
