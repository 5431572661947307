/*
 * Loads one of the guild leaderboards and turns the answer into rows for the shared leaderboard
 * view. Refresh asks the server, and Apply fills the rows and the dictionary that a click later
 * uses to find the guild. Both success and failure end in InvokeRefreshRequired, so the state that
 * the view reads must be set before it.
 */
using Game.Cloud;
using Game.Guilds.Profile;
using Game.Leaderboards;
using Infrastructure.Diagnostics;

namespace Game.Guilds.Leaderboards;

/// The leaderboard with the best 100 guilds and the player's own. A click opens a guild's profile.
public sealed class GuildLeaderboardViewModel(
    LeaderboardViewModel.Dependencies services, IGuildLeaderboardBackendServices backendServices,
    IGuildProfileUIController profiles, IInternetConnectionManager connection)
    : LeaderboardViewModel(services)
{
    const int SPOTS_COUNT = 100;

    readonly Dictionary<string, GuildItemData> guildsById = [];
    /// <summary>
    /// Counts requests. If a second Refresh raises it from 1 to 2, the first one finds its version
    /// 1 outdated and changes nothing more.
    /// </summary>
    int refreshVersion;

    public GuildLeaderboardType Type { get; private set; }
    public bool IsOffline { get; private set; }

    /// The icon beside all scores in the guild leaderboard.
    public string ScoreIcon => Type == GuildLeaderboardType.Activity ? "star" : "attack";

    protected override string ReportSource => "";
    string? OwnGuildId => Players.LocalPlayer?.data.guildItemData?.guildId;

    protected override string GetReportBottomDataHeader() => "";

    /// Loads a leaderboard. If another one is requested meanwhile, this result is ignored.
    public async Task Refresh(GuildLeaderboardType type, CancellationToken cancellationToken)
    {
        // The player's guild is read once, so that the request and the highlighted row agree even
        // if it changes during the wait.
        var (version, own) = (++refreshVersion, OwnGuildId);
        Type = type;
        var answer = await backendServices.GetLeaderboard(type, SPOTS_COUNT, own, cancellationToken);
        if (IsOutdated()) return;
        if (!answer.IsOk)
        {
            BugsnagWrapper.Breadcrumb($"Can't fetch guild leaderboard ({type}). {answer.Error.message}");
            var isConnected = await connection.RefreshConnectionStatusIfNeeded(force: true);
            // Checked again because another Refresh may have begun while the connection was
            // tested.
            if (IsOutdated()) return;
            // Set before the view is told, as its error message depends on it.
            IsOffline = !isConnected;
            items.Clear();
            guildsById.Clear();
            InvokeRefreshRequired(new(false, this));
            return;
        }
        IsOffline = false;
        Apply(answer.Value, own);

        bool IsOutdated() => cancellationToken.IsCancellationRequested || version != refreshVersion;
    }

    public override void OnLeaderboardItemClicked(string guildId, string playerName, int avatarId, string scoreString)
    {
        if (guildsById.TryGetValue(guildId, out var guild)) profiles.Show(new(guild, IsInvite: false));
    }

    void Apply(GuildLeaderboardResponseDTO response, string? ownGuildId)
    {
        guildsById.Clear();
        itemsBuffer.Clear();
        // A missing list counts as empty, and entries without a guild id are dropped.
        itemsBuffer.AddRange((response.items ?? []).Select(entry => CreateItem(entry, ownGuildId)).OfType<LiveEventLeaderboardItemViewModel>());
        // Pins the player's row from the list if it is there, otherwise one made from ownGuild. An
        // empty list pins nothing, so that the view can treat it as empty.
        var pinned = itemsBuffer.Count == 0 ? null : itemsBuffer.Find(item => item.ShouldHighlight) ?? CreateItem(response.ownGuild, ownGuildId);
        CopyBufferToItems();
        InvokeRefreshRequired(new(true, this, pinned));
    }

    LiveEventLeaderboardItemViewModel? CreateItem(GuildLeaderboardEntryDTO? entry, string? ownGuildId)
    {
        if (entry?.guild is not { guildId: { Length: > 0 } id } guild) return null;
        // Also runs for the pinned guild outside the list, so a click on that row finds its
        // profile too.
        guildsById[id] = guild;
        return new(id, entry.rank, guild.displayName ?? "", guild.tag, entry.score, isLocalPlayer: id == ownGuildId,
            avatar: null)
        { GuildBanner = guild.banner ?? new(), ScoreIcon = ScoreIcon };
    }
}
