/*
 * Claims one message or all suitable ones, and both ways end in the private Claim. Inside one
 * transaction, that marks the messages as claimed, grants their rewards group by group and saves
 * the list. The completion screen and the calls to the server follow once the transaction has
 * closed.
 */
using Game.Completion;
using Game.LiveEvents;
using Game.Players.Messages;
using Game.Rewards;
using Game.Saves;
using Infrastructure.Signals;

namespace Game.Inbox;

/// Gives the rewards of messages. The claimed message and its rewards are saved together, and the server is notified afterwards.
public sealed class InboxRewardClaimer(
    PlayerMessagesManager inbox, ISimpleRewardsHandler rewards, ISaveGameService saves, ILiveEventsActionsNotifier liveEvents, IProjectContextSignalBus signals)
{
    const string Source = "Inbox";

    public bool IsClaimAllInteractable => inbox.Messages.Any(IsTakenWithAll);
    public bool IsClearButtonInteractable => inbox.GetInboxMessages().Exists(message => message.isClaimed);

    public void Claim(ArenaMessage message)
    {
        // Stops a repeated claim before the signal is fired or rewards are given again.
        if (message.isClaimed) return;
        if (message.Rewards.Count > 0) signals.TryFire(new InboxMessageWithRewardsClaimedSignal(message));
        Claim([message], merges: false);
    }

    public void ClaimAll() => Claim(inbox.GetInboxMessages().FindAll(IsTakenWithAll), merges: true);

    /// Removes all claimed messages from the inbox.
    public void Clear()
    {
        using (saves.BeginTransaction())
            foreach (var message in inbox.GetInboxMessages().Where(message => message.isClaimed)) inbox.ClearMessage(message);
    }

    void Claim(List<ArenaMessage> messages, bool merges)
    {
        if (messages.Count == 0) return;
        List<PlayerReward> grantedRewards = [];
        using (saves.BeginTransaction(forceCloudSave: true))
        {
            // Notifying, saving and marking on the server are held back here and done below, once
            // for the whole list or after the transaction.
            foreach (var message in messages) inbox.ClaimMessage(message, shouldNotifyAndSave: false, deferRemoteMark: true);
            // Cycle and suppression apply to a whole HandleRewards call, so messages that differ
            // in them need separate calls. An empty cycle counts as null: with equal flags, the
            // cycles "", null and "A" give two groups.
            foreach (var group in messages.GroupBy(message =>
                (Cycle: message.cycle is "" ? null : message.cycle, message.suppressLiveEventAndTournamentPoints)))
            {
                List<PlayerReward> gifts = [.. group.SelectMany(message => message.Rewards)];
                if (gifts.Count == 0) continue;
                // Disposed at the end of each pass, so the suppression doesn't reach the next
                // group.
                using var suppression = group.Key.suppressLiveEventAndTournamentPoints ? liveEvents.BeginSuppression() : null;
                grantedRewards.AddRange(rewards.HandleRewards(
                    merges ? GoldSystem.GetMergedRewards(gifts) : gifts, Source, shouldShowCompletionScreen: false, sourceDetails: group.Key.Cycle));
            }
            inbox.NotifyMessageListUpdatedAndSave();
        }

        // The calls above show no screen, so this one covers the rewards of all groups.
        rewards.ShowRewardsCompletionScreen(grantedRewards, TabBarBehavior.Hide);
        messages.ForEach(inbox.MarkMessageAsCollectedRemotely);
    }

    /// True if "claim all" includes the message. Only those with rewards are, since the others should be read.
    static bool IsTakenWithAll(ArenaMessage message) =>
        message is { isClaimed: false, type: ArenaMessage.Types.Rewards or ArenaMessage.Types.LeagueEnded or ArenaMessage.Types.ClaimableAnnouncement };
}
