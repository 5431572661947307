/*
 * Lists what the members of a guild have contributed to an event. Load fetches the progress, gives
 * the members' profiles a short time to arrive and returns an action that displays the rows.
 * Players whose profiles are still missing are shown with what is known and watched in
 * latePlayers, and each update of theirs leads through RebuildSoon to new rows.
 */
using Game.Identity;
using Game.Leaderboards;
using Game.LiveEvents.GuildEvents;
using Game.LiveEvents.Online;
using Game.LiveEvents.Panel;
using Infrastructure.Waiting;

namespace Game.LiveEvents.Boards;

/// The contributions of the guild's members to an event. Names and avatars may be loaded later.
public sealed class GuildContributionLeaderboardViewModel(
    IGuildEventsManager guildEvents, ArenaManager arenaManager, LiveEventsPanelViewModel.Factory events, IFrameScheduler frameScheduler,
        LeaderboardViewModel.Dependencies services)
    : EventLeaderboardViewModel(services)
{
    /// <summary>
    /// The longest delay for the sake of names and avatars. After it, the rows appear without the
    /// missing ones.
    /// </summary>
    const double PROFILES_WAIT_SECONDS = 1;

    /// <summary>
    /// Exactly the players to whose updates RebuildSoon is subscribed, so that
    /// StopWaitingForLateProfiles can undo it.
    /// </summary>
    readonly List<ArenaPlayer> latePlayers = [];
    IReadOnlyList<GuildEventProgressMemberDto> members = [];
    string scoreIcon = "";
    bool isRebuildScheduled;

    protected override string GetReportBottomDataHeader() => "Guild Event Contributors";

    protected override async Task<Action> Load(CancellationToken cancellationToken, LiveEvent liveEvent)
    {
        // Ends the subscriptions of the previous load, whose members may differ from the new ones.
        StopWaitingForLateProfiles();
        var state = await guildEvents.FetchProgress(liveEvent, cancellationToken, force: true);
        if (state is not null) await WaitForProfiles(state.members, cancellationToken);
        // The fields change only when this action runs, so the displayed rows keep their members
        // and icon while the new ones are loaded. If the progress could not be fetched, the
        // members are empty and the board is shown as failed.
        return () =>
        {
            (members, scoreIcon) = (state?.members ?? [], events.Create(liveEvent).PointsIcon);
            if (members.Count == 0) Show(isOk: false, []);        // the total of all contributions may be known, but not those of the members
            else RebuildItems();
        };
    }

    /// <summary>
    /// Ends when all profiles are ready or after 1000 ms. Uses real time, so a paused or slowed
    /// game does not prolong it.
    /// </summary>
    Task WaitForProfiles(IReadOnlyList<GuildEventProgressMemberDto> wanted, CancellationToken cancellationToken)
    {
        ArenaPlayer[] players = [.. wanted.Select(member => arenaManager.GetPlayer(member.userId))];
        return AsyncTaskUtils.WaitUntilWithTimeout(() => players.All(player => player.IsReady), "Some contributors are still unknown", cancellationToken,
            (int)(PROFILES_WAIT_SECONDS * 1000), AsyncTaskUtils.LogLevel.Info, shouldIgnoreTimeScale: true);
    }

    void RebuildItems()
    {
        Show(isOk: true, members.Select(member =>
        {
            var player = arenaManager.GetPlayer(member.userId);
            return new LiveEventLeaderboardItemViewModel(member.userId, member.rank, player.displayName,
                guildTag: null, member.score, member.userId == OwnUserId, player.Avatar)
            {
                ScoreIcon = scoreIcon,
                IsFormerMember = member.isFormer,
            };
        }));
        // Only players that are not ready are watched, so the list shrinks with each rebuild as
        // profiles arrive.
        foreach (var late in members.Select(member => arenaManager.GetPlayer(member.userId)).Where(player => !player.IsReady))
        {
            late.onPlayerDetailsUpdated += RebuildSoon;
            latePlayers.Add(late);
        }
    }

    /// Updates the rows of the leaderboard. All changes within a frame are combined.
    void RebuildSoon()
    {
        // If five profiles arrive within a frame, the first schedules the rebuild and the other
        // four return here.
        if (isRebuildScheduled) return;
        isRebuildScheduled = true;
        Rebuild().Forget();

        async Task Rebuild()
        {
            await frameScheduler.Next();
            // Reset before the rows are built, so that a later update can schedule the next
            // rebuild.
            isRebuildScheduled = false;
            // A refresh in progress will build the rows itself from newer members.
            if (IsRefreshing) return;
            // RebuildItems subscribes again to those still missing. Without this, they would be
            // subscribed twice.
            StopWaitingForLateProfiles();
            RebuildItems();
        }
    }

    void StopWaitingForLateProfiles()
    {
        foreach (var late in latePlayers) late.onPlayerDetailsUpdated -= RebuildSoon;
        latePlayers.Clear();
    }
}
