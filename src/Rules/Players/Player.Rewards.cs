/*
 * Gives rewards to the player and takes them back. CollectReward passes a reward to the granter
 * registered for it, unless the amount is above the limit, in which case Block records it instead.
 * CollectRewards sends a list through CollectEach, clears the stored battle rewards and then
 * raises OnCollectedRewards. Analytics, the action counter, saving and messages are for the local
 * player only.
 */
using Game.Inbox;
using Game.Rewards;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Players;

public partial class Player
{
    public event Action? OnCollectedRewards;

    public void CollectReward(PlayerReward reward, GameSource source, bool shouldSave = false, string? sourceDetails = null)
    {
        // A limit of zero or less means that there is none. With a limit of 500, an amount of 500
        // is given and 501 is blocked.
        if (services.RewardLimits.GetMaxAmountToRewardForReward(reward) is > 0 and var limit && limit < reward.amount) Block(reward, source, limit);
        else
        {
            // Explicit details win over those in the source. `with` makes a copy, so the caller's
            // source stays as it was.
            source = source with { details = sourceDetails ?? source.details };
            var grant = services.Rewards.For(reward);
            // If Give returns false, nothing more happens: no analytics, no counted action and no
            // save.
            if (grant == null) ReportUnsupported(reward, source);
            else if (!grant.Give(this, reward, source)) return;
            if (IsLocal && source.source is { } sourceName)
                services.Analytics.ReportRewardEarned(reward, sourceName, grant?.Balance(this, reward), source.details);
        }
        // A blocked reward gets here too, so it also counts as an action and is saved on request.
        if (!IsLocal) return;
        data.actionsCounter++;
        if (shouldSave) services.Saves.Save();
    }

    public void CollectRewards(IReadOnlyList<PlayerReward> rewards, GameSource source, string? sourceDetails = null)
    {
        // Giving and clearing share a transaction, since a save between them would hold rewards
        // that are given but still listed as uncollected.
        using (BeginSaveTransaction())
        {
            CollectEach(rewards, source, sourceDetails);
            this.ClearEarnedRewards();
        }
        Notify(OnCollectedRewards);
    }

    /// <summary>
    /// Doesn't count an action or save by itself, unlike CollectReward.
    /// </summary>
    public void RefundReward(PlayerReward rewardToTake)
    {
        if (services.Rewards.For(rewardToTake) is { } grant) grant.TakeBack(this, rewardToTake);
        else VududuzLogger.LogWarning("Refund type not supported");
    }

    /// Gives the rewards without clearing the saved ones of the last battle. An exception in one reward doesn't affect the others, since all of them are
    /// marked as collected.
    void CollectEach(IReadOnlyList<PlayerReward> rewards, GameSource source, string? sourceDetails = null)
    {
        using var _ = BeginSaveTransaction();
        // shouldSave stays false, so that no reward asks for a save of its own.
        foreach (var reward in rewards) SafeInvoker.Run(() => CollectReward(reward, source, sourceDetails: sourceDetails));
    }

    /// Reports a reward that should have been converted to actual rewards before. The player gets nothing.
    static void ReportUnsupported(PlayerReward reward, GameSource source)
    {
        if (reward.IsAnvilReward) VududuzLogger.LogError($"Anvil reward type not supported. Source: {source}");
        else if (reward.IsProgressiveReward) VududuzLogger.LogError($"Progressive reward type not supported. Source: {source}");
        else VududuzLogger.LogWarning($"Reward type ({reward.rewardType}) not supported. Source: {source}");
    }

    /// <summary>
    /// For a player who isn't local, no transaction is begun and `using` gets a default value.
    /// </summary>
    SaveGameServiceTransaction BeginSaveTransaction() => IsLocal ? services.Saves.BeginTransaction() : default;

    /// Blocks a reward whose amount is so high that it must be an error. It is saved, so that customer support can still give it.
    void Block(PlayerReward reward, GameSource source, int limit)
    {
        // For another player the reward is dropped without a record or message.
        if (!IsLocal) return;
        data.BlockedRewardsData.blockedRewards.Add(
            new() { reward = reward, maxAmount = limit, source = source.source, createdAt = services.Clock.Now.toRoundedTimestamp() });
        services.Analytics.ReportRewardBlocked(reward, source.source, limit);
        VududuzLogger.LogReportedError($"Blocked Reward: {reward.AnalyticsName} with amount {reward.amount} exceeding max allowed {limit} from source {source} "
            + $"(RewardType: {reward.rewardType}, ItemId: {reward.itemId}, Amount: {reward.amount}, Var1: {reward.var1})");
        this.AddMessageToPlayer(
            "BlockedRewardMessage", "General.BlockedReward.Message.Title".Translate(),
            "General.BlockedReward.Message.Message".Translate(("reward", reward.DisplayName)));
    }

    /// <summary>
    /// Returns false without adding the message if the player isn't local.
    /// </summary>
    public bool AddMessageToCache(ArenaMessage message, bool increaseActionCounter = true) =>
        IsLocal && services.Messages.AddMessageToCache(message, increaseActionCounter);
}
