/*
 * Loads the entries of a stage's leaderboard and, on demand, the teams behind them. LoadData
 * raises OnRefreshRequired twice, when loading starts and when the answer is there, and the view
 * reads Items, IsLoading and EmptyStateText each time. GetTeam asks for the board loaded last, so
 * LoadData must come first.
 */
using Game.Cloud;
using Infrastructure.Localization;

namespace Game.Leaderboards;

/// The fastest victories on a stage.
public sealed class StageLeaderboardViewModel(
    IStageLeaderboardBackendServices backendServices, StageLeaderboardRunPoster runPoster,
    StageLeaderboardItemViewModel.Factory itemViewModelFactory, OpponentPartyFactory parties)
{
    readonly List<StageLeaderboardItemViewModel> items = [];
    /// <summary>
    /// Teams by user id, for the current board only. Clear empties it, since the same player can
    /// have another team on another stage.
    /// </summary>
    readonly Dictionary<string, OpponentPartyFactory.Team> teams = [];
    StageLeaderboardKey key;
    ErrorData? error;

    public event Action? OnRefreshRequired;

    public IReadOnlyList<StageLeaderboardItemViewModel> Items => items;
    public bool IsLoading { get; private set; }
    public string EmptyStateText => (error != null ? "General.SomethingWentWrong" : "StageLeaderboard.Empty").Translate();

    public async Task LoadData(StageLeaderboardKey key, CancellationToken cancellationToken)
    {
        Clear();
        (this.key, error, IsLoading) = (key, null, true);
        OnRefreshRequired?.Invoke();
        var answer = await backendServices.GetLeaderboard(key, cancellationToken);
        // Drops an answer that comes after another board was requested. That later call then sets
        // IsLoading and the rows.
        if (cancellationToken.IsCancellationRequested || key != this.key) return;
        if (answer.IsOk)
        {
            // An answer without entries is an empty board and not an error, so the text for an
            // empty board appears.
            var entries = answer.Value.entries ?? [];
            runPoster.SyncWithBoard(key, entries, answer.Value.cutoffMs);
            items.AddRange(entries.Select(itemViewModelFactory.Create));
        }
        else error = answer.Error;
        IsLoading = false;
        OnRefreshRequired?.Invoke();
    }

    /// Loads the party with which a player on the leaderboard has won the stage. Null if that fails.
    public async Task<OpponentPartyFactory.Team?> GetTeam(string userId, CancellationToken cancellationToken)
    {
        if (teams.TryGetValue(userId, out var known)) return known;
        var answer = await backendServices.GetTeam(key, userId, cancellationToken);
        // Failures are not stored, so the next click asks the server again.
        if (cancellationToken.IsCancellationRequested || !answer.IsOk || parties.Show(answer.Value.team) is not { } team) return null;
        return teams[userId] = team;
    }

    /// <summary>
    /// The items are disposed of before they leave the list, because each listens to its player's
    /// profile.
    /// </summary>
    public void Clear()
    {
        foreach (var item in items) item.Dispose();
        items.Clear();
        teams.Clear();
        parties.Forget();
    }
}
