/*
 * Settles guild events that are over by asking the server which unclaimed tiers the player is
 * entitled to and sending their rewards to his inbox. FinalizeEndedEvents does this after each
 * refresh of the events, FinalizeEndedEventsBeforeLeavingGuild on demand; both go through
 * FinalizeEndedGuildEvent. The saved flag IsGuildFinalized marks an event as done, and while it is
 * false a later run tries again.
 */
using Game.Players;
using Game.Rewards;

namespace Game.LiveEvents.GuildEvents;

/// The part that handles the end of guild events. A day after the end, or before the player leaves the guild, unclaimed rewards are sent as a message.
public sealed partial class GuildEventsManager
{
    internal const string GUILD_TIERS_ENDED_INBOX_MESSAGE_KEY_PREFIX = "guild_event_ended";
    /// <summary>
    /// Up to and including 14 days after the end, rewards are still sent. Later the event is only
    /// marked as finalized, without a message.
    /// </summary>
    static readonly TimeSpan DATA_RETENTION = TimeSpan.FromDays(14);

    /// <summary>
    /// The ids of events that are being finalized now. The run after a refresh and the one before
    /// leaving can overlap at their awaits, and this keeps them from sending the same rewards
    /// twice.
    /// </summary>
    readonly HashSet<string> finalizationsInProgress = [];

    /// <summary>
    /// Must run while the player is still in the guild, since without a guild id the rewards are
    /// skipped. False means that at least one event couldn't be settled.
    /// </summary>
    public async Task<bool> FinalizeEndedEventsBeforeLeavingGuild(CancellationToken cancellationToken)
    {
        var player = await players.LocalPlayerAsync;
        var areAllSettled = true;
        foreach (var (data, progress) in GuildEventsOf(player, data => data.IsOver(clock)))
        {
            while (finalizationsInProgress.Contains(data.id ?? "")) await frameScheduler.Next(cancellationToken);
            // The flag is read only after waiting, because the other run may have finished the
            // event. If that run failed, the event is tried again here, and a failure doesn't stop
            // the events after it.
            if (!progress.IsGuildFinalized) areAllSettled &= await FinalizeEndedGuildEvent(player, new(data, progress, clock));
        }
        return areAllSettled;
    }

    async Task FinalizeEndedEvents()
    {
        var player = await players.LocalPlayerAsync;
        foreach (var (data, progress) in GuildEventsOf(player, data => data.IsCompletelyExpired(clock)))
            if (!progress.IsGuildFinalized) await FinalizeEndedGuildEvent(player, new(data, progress, clock));
    }

    /// <summary>
    /// Events without saved progress are left out. The result is a finished list, so callers can
    /// await between entries even if the player's saved lists change meanwhile.
    /// </summary>
    static List<(LiveEventData Data, LiveEventProgress Progress)> GuildEventsOf(IPlayer player, Func<LiveEventData, bool> isMatch) =>
    [
        .. from data in player.data.liveEventsData
           where data.IsGuildEvent && isMatch(data)
           let progress = player.data.liveEventsProgress.Find(known => known.EventId == data.id)
           where progress != null
           select (data, progress),
    ];

    /// Sends the unclaimed rewards of an ended guild event as a message. False if it must be tried again.
    async Task<bool> FinalizeEndedGuildEvent(IPlayer player, LiveEvent liveEvent)
    {
        if (!finalizationsInProgress.Add(liveEvent.Id)) return false;
        try
        {
            var (progress, tiers) = (liveEvent.Progress, liveEvent.GuildTiers);
            // Includes tiers that look unreached on this device, since its total may be out of
            // date and the server decides.
            List<int> open = [.. Enumerable.Range(0, tiers.Count).Where(tier => StatusOf(liveEvent, tier) != LiveEventTierStatus.Claimed)];
            if (open.Count > 0 && liveEvent.Data.SinceEnd(clock) <= DATA_RETENTION && CurrentGuildId != null)
            {
                var answer = await backend.CheckGuildTiers(CancellationToken.None, liveEvent.Id, open);
                if (!answer.IsOk)
                {
                    Log(liveEvent, $"Finalize: tier check failed, will retry on next refresh ({answer.Error})");
                    return false;
                }
                // The answer is checked again, as a tier may have been claimed during the wait.
                // With three tiers and only tier 1 unclaimed, an answer of 1, 1, 7 leaves just 1.
                List<int> eligible = [.. (answer.Value?.eligible ?? [])
                    .Where(tier => tiers.HasIndex(tier) && StatusOf(liveEvent, tier) != LiveEventTierStatus.Claimed).Distinct()];
                using var saveTransaction = saves.BeginTransaction();
                // Comes before the tiers are claimed, so that they stay open for the next try if
                // the message can't be added.
                if (!SendToInbox(player, liveEvent, [.. eligible.SelectMany(tier => tiers[tier].rewards ?? [])])) return false;
                foreach (var tier in eligible)
                {
                    progress.ClaimGuildTier(tier, tiers.Count);
                    ReportCollected(liveEvent, tier, "Inbox");
                }
                Log(liveEvent, $"Finalize: sent {eligible.Count} unclaimed guild tiers to the inbox");
                progress.IsGuildFinalized = true;
                return true;
            }
            // Reached when no tier is open, the event is too old or the player has no guild.
            // Marking it keeps later refreshes from checking it again.
            progress.IsGuildFinalized = true;
            saves.Save();
            return true;
        }
        finally { finalizationsInProgress.Remove(liveEvent.Id); }
    }

    bool SendToInbox(IPlayer player, LiveEvent liveEvent, List<PlayerReward> rewards)
    {
        // No rewards count as success, otherwise the event would never be marked as finalized.
        if (rewards.Count == 0) return true;
        mutator.MutateRewardsInPlace(rewards, allowArtifactsToExceedLimit: true);
        return player.SendMissedRewards($"{GUILD_TIERS_ENDED_INBOX_MESSAGE_KEY_PREFIX}.{liveEvent.Id}", liveEvent.DisplayName, rewards, clock,
            $"Failed to add guild event ended inbox message for liveEventId={liveEvent.Id}.", $"GuildEventFinalization.AddMessageFailed.{liveEvent.Id}");
    }
}
