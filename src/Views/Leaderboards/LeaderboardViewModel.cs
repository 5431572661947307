/*
 * Holds the rows of a leaderboard and serves them by index to a scrolling list, which asks for
 * their count, height and content. The list reads `items`, so a derived class first calls
 * CopyBufferToItems and then InvokeRefreshRequired, which makes the view redraw. A click on a row
 * creates a profile for that player and opens it with a function that describes the rows for a
 * report.
 */
using System.Text;
using Engine;
using Game.Players;
using Game.Profiles.Others;
using Game.Widgets.Lists;

namespace Game.Leaderboards;

public interface ILeaderboardViewModel
{
    event Action<OnLeaderboardRefreshedArgs>? OnRefreshRequired;
    float ItemHeight { get; set; }
    void OnLeaderboardItemClicked(string userId, string playerName, int avatarId, string scoreString);
}

/// The base class for a leaderboard's rows. Derived classes fill itemsBuffer, copy it to `items` and raise OnRefreshRequired. A click opens a player's
/// profile.
public abstract class LeaderboardViewModel(LeaderboardViewModel.Dependencies services) : ILeaderboardViewModel, ISmartScrollDataProvider
{
    const int RowsKept = 25;

    /// <summary>
    /// New rows are gathered in itemsBuffer while the list still reads `items`, so a half-filled
    /// set is not displayed.
    /// </summary>
    protected readonly List<LiveEventLeaderboardItemViewModel> items = [], itemsBuffer = [];
    /// <summary>
    /// The profile opened by the last click. It is kept so that the next click can dispose of it.
    /// </summary>
    ArenaPlayerProfileViewModel? opened;

    public sealed record Dependencies(ILocalPlayerProvider Players,
        IArenaPlayerProfileUIController Profiles, ArenaPlayerProfileViewModel.Factory ProfileViewModels);

    public event Action<OnLeaderboardRefreshedArgs>? OnRefreshRequired;

    /// <summary>
    /// Set by LeaderboardView when it is enabled. GetHeight returns it for each row.
    /// </summary>
    public float ItemHeight { get; set; }
    public int ItemCount => items.Count;

    /// The name of the leaderboard in messages with which a player reports another one to customer support.
    protected abstract string ReportSource { get; }
    protected ILocalPlayerProvider Players => services.Players;

    public int PoolSizeForTemplateIndex(int templateIndex) => RowsKept;
    public float GetHeight(int index) => ItemHeight;

    public void FillItem(int index, SceneObject item, int templateIndex)
        => item.Get<LiveEventLeaderboardItemView>()!.Init(items[index], OnLeaderboardItemClicked);

    public virtual void OnLeaderboardItemClicked(string userId, string playerName, int avatarId, string scoreString)
    {
        opened?.Dispose();
        opened = services.ProfileViewModels.Create(userId);
        opened.SetupWithExistingData(avatarId, playerName);
        // The report is written when the function is called, so it has the rows of that moment and
        // not those of the click.
        services.Profiles.Show(opened, ReportSource, () => GetLeaderboardDataForReport(userId));
    }

    protected abstract string GetReportBottomDataHeader();

    protected void InvokeRefreshRequired(OnLeaderboardRefreshedArgs args) => OnRefreshRequired?.Invoke(args);

    /// <summary>
    /// Leaves itemsBuffer empty, so the next load starts without old rows.
    /// </summary>
    protected void CopyBufferToItems()
    {
        items.Clear();
        items.AddRange(itemsBuffer);
        itemsBuffer.Clear();
    }

    /// The displayed rows as text, for reports about players.
    protected string GetLeaderboardDataForReport(string reportedUserId)
    {
        var text = new StringBuilder(GetReportBottomDataHeader()).Append('\n');
        foreach (var item in items)
        {
            // The reported player's mark comes first: a row that is both reported and the local
            // player's own gets only "==> REPORTED -".
            var mark = item.UserId == reportedUserId ? "==> REPORTED -" : item.UserId == services.Players.LocalPlayer?.UserId ? "==> USER -" : "";
            text.Append($"{mark} Name: {item.PlayerName} ({item.UserId}) - Score:{item.Score}\n");
        }
        return text.ToString();
    }
}
