using Game.Inbox;
using Game.Missions;
using Game.Notifications;
using Game.Players;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Saves;
using Game.Stickers;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.MiniEvents;

public interface IMiniEventsFinalizer
{
    void FinalizeMiniEvent(IMiniEventViewModel? viewModel);
}

/// Ends a mini event. Unclaimed rewards are sent as a message.
public sealed class MiniEventsFinalizer(
    IPlayerSideQuestManager quests, ITimeProvider clock, IRewardsMutator mutator,
    ISaveGameService saves, ILocalPlayerProvider players, SeasonConfigsContainer seasonConfigs,
    IProjectContextSignalBus signals, IEventScheduler scheduler)
    : IMiniEventsFinalizer
{
    public void FinalizeMiniEvent(IMiniEventViewModel? viewModel)
    {
        if (viewModel is null)
        {
            VududuzLogger.LogReportedErrorOnce("FinalizeMiniEvent Invoked with a null param viewModel.", "FinalizeMiniEvent.invalid.param");
            return;
        }
        if (viewModel.WasFinalized || viewModel.GetTimeRemainingSeconds() > 0
            && !(viewModel is { DidClaimCompleteAllMissions: true, ShouldEndWhenAllQuestsClaimed: true })) return;
        var didWinAll = viewModel.DidClaimCompleteAllMissions;
        using (saves.BeginTransaction())
        {
            viewModel.MarkAsFinalized();
            SafeInvoker.Run(() => signals.TryFire(new MiniEventFinalizedSignal(viewModel.Type)));
            SendMissedRewards(viewModel);
            quests.UnloadMiniEventMissions(viewModel.Type);
        }
        if (!didWinAll) Announce(new("LiveEvents.Ended".Translate(("prefix", viewModel.LocalizedTitle)), null, viewModel.BubbleIcon));
    }

    /// Shows a notification that an event has ended. If no listener shows notifications yet, tries again every second, since events can end before the
    /// kingdom is loaded.
    void Announce(PresentSimpleNotificationSignal message)
    {
        if (signals.IsSubscribed<PresentSimpleNotificationSignal>()) signals.Fire(message);
        else scheduler.Schedule(new(clock.Now.AddSeconds(1), () => Announce(message)));
    }

    void SendMissedRewards(IMiniEventViewModel viewModel)
    {
        if (viewModel.DidClaimCompleteAllMissions || players.LocalPlayer is not { } player) return;
        List<PlayerReward> missed = [];
        var all = quests.GetActiveSideQuests(viewModel.Type, []);
        // After claiming, a quest continues with its next goal, which may already be reached, too.
        foreach (var quest in all)
            while (quest.progress.status == QuestStatus.Completed)
                missed.AddOrIncreaseAmount(quests.ClaimSideQuest(quest), copyOnNew: true);
        if (all.TrueForAll(quest => quest.progress.status == QuestStatus.Claimed) && viewModel.CompleteAllMissionsConfig is { } prize)
        {
            var missionRewards = missed;
            missed = [];
            missed.AddOrIncreaseAmount(prize.Rewards, copyOnNew: true);
            missed.AddOrIncreaseAmount(missionRewards);
            viewModel.DidClaimCompleteAllMissions = true; // the event may be continued if the system clock was wrong
        }
        if (missed.Count == 0) return;
        if (seasonConfigs.AlbumAt(viewModel.End.AddSeconds(-1)) is { } album) missed = missed.ConvertAll(reward => reward.InAlbum(album.AlbumId));
        List<PlayerReward> mutatedRewards = [];
        // combined, since several packs may have been converted to gold
        mutatedRewards.AddOrIncreaseAmount(mutator.MutateRewards(missed, allowArtifactsToExceedLimit: true));
        player.AddMessageToCache(new(player.NextMessageKey(KeyOf(viewModel)))
        {
            displayText = "Inbox.Message.MiniEvent.MissedRewards.Title".Translate(("eventName", viewModel.LocalizedTitle)),
            infoPath = "Inbox.Message.MiniEvent.MissedRewards.Body".Translate(),
            type = ArenaMessage.Types.ClaimableAnnouncement,
            time = clock.Now.toRoundedTimestamp(),
            rewards = [.. mutatedRewards],
        }, increaseActionCounter: true);
    }

    /// The key of the inbox message with the unclaimed rewards of a mini event. For events that are repeated every year, it includes the year.
    static string KeyOf(IMiniEventViewModel viewModel) =>
        viewModel.ShouldEndWhenAllQuestsClaimed ? $"finalize_mini_event_{viewModel.Type}" : $"finalize_mini_event_{viewModel.Type}_{viewModel.End.Year}";
}
