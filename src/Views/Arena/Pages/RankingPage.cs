/*
 * Shows the arena's leaderboard and reloads it when the view is enabled and when the cycle starts
 * or ends. The page only hosts RuzOriLeaderboardView, whose Refresh either shows why the arena is
 * unavailable or asks RuzOriLeaderboardViewModel for the rows. The view model loads them and hands
 * the result back through InvokeRefreshRequired.
 */
using Engine;
using Engine.Building;
using Game.Identity;
using Game.Leaderboards;
using Infrastructure.Diagnostics;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Arena.Pages;

/// The leaderboard with the best 100 players of the current arena cycle.
public sealed class RankingPage : AbstractArenaPage
{
    public static RankingPage Build(SceneObject page)
    {
        AddHeader(page, "ArenaScreen.Tab.Leaderboard");
        var board = page.Child("Ranking").ResponsiveWidth(700, top: HeaderHeight, bottom: ArenaScene.TabBarHeight - 12);
        board.Add(new RuzOriLeaderboardView { parts = board.Leaderboard("trophy", isOnDark: true) });
        return page.Add(new RankingPage());
    }
}

public sealed class RuzOriLeaderboardView : LeaderboardView
{
    [Inject] readonly RuzOriLeaderboardViewModel viewModel = null!;
    [Inject] readonly ArenaUnavailableViewModel emptyStateViewModel = null!;
    [Inject] readonly ArenaRules mode = null!;

    protected override ILeaderboardViewModel ViewModel => viewModel;

    protected override void OnEnable()
    {
        base.OnEnable();
        ListenWhileOn(() => mode.Stats.OnCycleInProgress += HandleCycle, () => mode.Stats.OnCycleInProgress -= HandleCycle);
        ListenWhileOn(() => mode.Stats.OnCycleEnded += Refresh, () => mode.Stats.OnCycleEnded -= Refresh);
        Refresh();
    }

    void HandleCycle(bool isNewSinceLastSession, DateTime endDate) => Refresh();

    void Refresh()
    {
        // The state is checked again on each refresh, so no request is sent while the arena is
        // unavailable.
        if (!emptyStateViewModel.IsEmptyState)
        {
            SetRefreshingState();
            // This isn't awaited, since the result arrives through InvokeRefreshRequired. The
            // token ends the work together with the view.
            viewModel.Refresh(DestroyToken).Forget();
            return;
        }
        parts.errorText.Text = emptyStateViewModel.EmptyStateText;
        parts.errorContainer.SetActive(true);
        // Rows from an earlier load would otherwise stay visible beside the message.
        parts.smartScroll.Object.SetActive(false);
        parts.localPlayerScoreView.Object.SetActive(false);
    }
}

/// The rows of an arena's leaderboard, loaded from the server.
public sealed class RuzOriLeaderboardViewModel(LeaderboardViewModel.Dependencies services, ArenaRules rules) : LeaderboardViewModel(services)
{
    bool isRefreshing;

    protected override string ReportSource => rules is TowersArenaRules ? "Raids Arena Leaderboard" : "Arena Leaderboard";
    protected override string GetReportBottomDataHeader() => "Arena Players";

    public async Task Refresh(CancellationToken cancellationToken)
    {
        // Enabling the view and a cycle event can follow each other closely. The second call then
        // returns at once, and the running request delivers the rows.
        if (isRefreshing) return;
        isRefreshing = true;
        try
        {
            var answer = await rules.Manager.GetLeaderboard(cancellationToken);
            // If the view is gone, the rows stay as they are and nobody is notified.
            if (cancellationToken.IsCancellationRequested) return;
            if (!answer.IsOk) BugsnagWrapper.Breadcrumb($"Can't fetch leaderboard data. {answer.Error.message}");
            var own = Players.LocalPlayer?.UserId;
            // The rows are cleared after a failed request too, so old ones don't remain. The first
            // argument below is then false, as it is for a successful answer without rows.
            items.Clear();
            if (answer.IsOk) items.AddRange(answer.Value.Select(row => Row(row, isOwn: row.userId == own)));
            InvokeRefreshRequired(new(answer.IsOk && items.Count > 0, this, string.IsNullOrEmpty(own) ? null : items.Find(item => item.UserId == own)));
        }
        finally { isRefreshing = false; }
    }

    static LiveEventLeaderboardItemViewModel Row(ArenaLeaderboardRecordDto row, bool isOwn)
        => new(row.userId, row.rank, row.name ?? ArenaPlayer.UNKNOWN_NAME, row.guildTag, row.score, isOwn, AvatarModel.FromDto(row.avatar));
}
