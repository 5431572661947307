using Game.Inbox;
using Game.LiveEvents.DeckOfFate;
using Game.LiveEvents.GuildEvents;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.LiveEvents;

/// Merges the events from the server with the saved ones.
public interface ILiveEventsSynchronizer
{
    /// Updates the saved events with those from the server, and fills the output collections. newLiveEventsOutput includes all events that haven't been
    /// announced yet.
    void Sync(
        List<LiveEventData> remoteLiveEvents, List<LiveEventData> persistedLiveEvents,
        List<LiveEventProgress> liveEventProgresses, List<LiveEvent> allLiveEventsOutput,
        List<LiveEvent> newLiveEventsOutput, Dictionary<string, LiveEvent> eventIdToActiveLiveEventOutput,
        Dictionary<string, DeckSaveData> deckSaveDataPerEventId);
}

sealed class LiveEventsSynchronizer(IPlayerActionsCountManager playerActionsCountManager, ITimeProvider timeProvider, ILocalPlayerProvider localPlayerProvider)
    : ILiveEventsSynchronizer
{
    /// The number of past live events whose progress is kept, about as many as can be in the save at once.
    const int PastEvents = 32;

    readonly HashSet<string?> eventsIdsToRetainCache = [];

    public void Sync(
        List<LiveEventData> remoteLiveEvents, List<LiveEventData> persistedLiveEvents,
        List<LiveEventProgress> liveEventProgresses, List<LiveEvent> allLiveEventsOutput,
        List<LiveEvent> newLiveEventsOutput, Dictionary<string, LiveEvent> eventIdToActiveLiveEventOutput,
        Dictionary<string, DeckSaveData> deckSaveDataPerEventId)
    {
        newLiveEventsOutput.Clear();
        eventIdToActiveLiveEventOutput.Clear();
        remoteLiveEvents.RemoveAll(ContainsUnsupportedRewards);
        PurgeOldEvents(persistedLiveEvents, liveEventProgresses, deckSaveDataPerEventId);
        foreach (var remote in remoteLiveEvents) Merge(remote, persistedLiveEvents, liveEventProgresses);

        foreach (var data in persistedLiveEvents)
        {
            if (data.IsOver(timeProvider)) continue;
            var progress = liveEventProgresses.Find(known => known.EventId == data.id) ?? RestoreProgress(data, liveEventProgresses, deckSaveDataPerEventId);
            var isNew = progress is null;
            if (progress is null) liveEventProgresses.Add(progress = new(data));
            else
            {
                LiveEventProgress.AlignTierStatuses(progress.TierToStatus, data.personalTiers?.Length ?? 0);
                LiveEventProgress.AlignTierStatuses(progress.PaidTierToStatus, data.paidTierData?.goals?.Length ?? 0);
                Reopen(data, progress);
            }
            var liveEvent = eventIdToActiveLiveEventOutput[data.id ?? ""] = new(data, progress, timeProvider);
            if (isNew) newLiveEventsOutput.Add(liveEvent);
        }

        allLiveEventsOutput.Clear();
        allLiveEventsOutput.AddRange(eventIdToActiveLiveEventOutput.Values.Where(one => !one.PromotionTime.isInFuture(timeProvider))
            .OrderBy(one => one.EndTime));
    }

    internal static bool IsLiveEventRetained(LiveEventData data, ITimeProvider timeProvider) =>
        data.SinceEnd(timeProvider).TotalDays <= (data.IsDeckType ? ILiveEventsManager.DAYS_TO_KEEP_DECK_EVENTS : ILiveEventsManager.DAYS_TO_KEEP_LIVE_EVENTS);

    /// Updates a saved event. An unchanged one keeps its local data. If only its texts have changed, for example to another language, it isn't announced
    /// again.
    static void Merge(LiveEventData remote, List<LiveEventData> persisted, List<LiveEventProgress> progresses)
    {
        if (persisted.Find(known => known.id == remote.id) is { } known)
        {
            if (known.Equals(remote) && !remote.isDeleted) return;
            persisted.Remove(known);
            remote.didShowDialog |= known.didShowDialog && (known.startTime, known.endTime) == (remote.startTime, remote.endTime);
        }
        if (remote.isDeleted) progresses.RemoveAll(progress => progress.EventId == remote.id);
        else persisted.Add(remote);
    }

    /// True if the event gives shards of a hero that this version of the game doesn't know.
    static bool ContainsUnsupportedRewards(LiveEventData data) =>
        (data.rankedTiers ?? []).SelectMany(tier => tier.rewards ?? [])
            .Concat((data.personalTiers ?? []).Concat(data.paidTierData?.goals ?? []).SelectMany(goal => goal.rewards ?? []))
            .Any(reward => reward.rewardType == RewardType.Shard && DataLoader.GetCharactersBaseDataByID(reward.itemId).id == -1);

    /// Continues an event that was ended too early because the system clock was ahead. The inbox messages about its end get other keys, so that new ones can
    /// be sent when it really ends.
    void Reopen(LiveEventData data, LiveEventProgress progress)
    {
        progress.IsGuildFinalized = false;
        string?[] messageKeys =
        [
            $"{LiveEventsManager.LIVE_EVENT_PASS_ENDED_INBOX_MESSAGE_KEY_PREFIX}.{data.id}",
            $"{GuildEventsManager.GUILD_TIERS_ENDED_INBOX_MESSAGE_KEY_PREFIX}.{data.id}",
            DeckRefundKey(data),
        ];
        foreach (var message in localPlayerProvider.LocalPlayer?.data.msgCache ?? [])
            if (messageKeys.Contains(message.key)) message.key += $".{message.time}";
    }

    void PurgeOldEvents(List<LiveEventData> persisted, List<LiveEventProgress> progresses, Dictionary<string, DeckSaveData> decks)
    {
        eventsIdsToRetainCache.Clear();
        for (var i = persisted.Count - 1; i >= 0; i--)
        {
            var data = persisted[i];
            if (IsLiveEventRetained(data, timeProvider))
            {
                eventsIdsToRetainCache.Add(data.id);
                continue;
            }
            PayForDeckCurrencyIfNeeded(decks, data);
            StoreProgress(data, progresses, decks);
            playerActionsCountManager.ResetCounters(data.type, data.id, resetAll: false);
            persisted.RemoveAt(i);
            decks.Remove(data.id ?? "");
            if (data.missionType == MissionType.SignInEvent)
                localPlayerProvider.LocalPlayer?.data.LoginMissionSubdivisionIdToLastLoginTimestamp.Remove(data.id ?? "");
        }
        progresses.RemoveAll(progress => !eventsIdsToRetainCache.Contains(progress.EventId));
    }

    /// Stores the progress of a live event before it is removed. Coins left over from a Deck of Fate are deleted, since the player has already been
    /// compensated.
    void StoreProgress(LiveEventData data, List<LiveEventProgress> progresses, Dictionary<string, DeckSaveData> decks)
    {
        if (localPlayerProvider.LocalPlayer is not { } player || progresses.Find(known => known.EventId == data.id) is not { } progress) return;
        var (past, deck) = (player.data.pastLiveEvents ??= [], decks.GetValueOrDefault(data.id ?? ""));
        deck?.currencyOwned = 0;
        past.Add(new() { progress = progress, deck = deck, points = playerActionsCountManager.GetActionCount(data.missionType, data.type, data.id) });
        if (past.Count > PastEvents) past.RemoveAt(0);
    }

    LiveEventProgress? RestoreProgress(LiveEventData data, List<LiveEventProgress> progresses, Dictionary<string, DeckSaveData> decks)
    {
        if (localPlayerProvider.LocalPlayer?.data.pastLiveEvents is not { } past
            || past.Find(one => one.progress?.EventId == data.id) is not { progress: { } progress } known) return null;
        past.Remove(known);
        progresses.Add(progress);
        playerActionsCountManager.SetSingleCounterActionCount(data.missionType, known.points, data.id, data.type);
        if (known.deck is { } deck) decks[data.id ?? ""] = deck;
        return progress;
    }

    void PayForDeckCurrencyIfNeeded(Dictionary<string, DeckSaveData> decks, LiveEventData data)
    {
        var coins = decks.GetValueOrDefault(data.id ?? "")?.currencyOwned ?? 0;
        var gold = coins * DataLoader.GameEconomyData.DeckOfFateEconomy.goldPerCurrency;
        if (gold < 1) return;
        PlaceholderValue name = ("eventName", data.name ?? "");
        localPlayerProvider.LocalPlayer?.AddMessageToCache(new(DeckRefundKey(data))
        {
            displayText = "Inbox.Message.DeckOfFateEndRefund.Title".Translate(name),
            infoPath = "Inbox.Message.DeckOfFateEndRefund.Body".Translate(name, ("coins", coins.ToGameString()), ("gold", gold.ToGameString())),
            rewards = [new(RewardType.gold, gold, 0, 0)],
            type = ArenaMessage.Types.Announcement,
            time = timeProvider.Now.toTimestamp(),
        });
    }

    static string DeckRefundKey(LiveEventData data) => $"deck_of_fate_currency_refund_{data.id}";
}
