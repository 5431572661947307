/*
 * Applies one message from the server to a player. Execute switches on the message's sysType and
 * either corrects the player's saved data on the spot or passes the work to a private helper,
 * which goes through the player, the pass managers or the feature counters. Cases that concern
 * other systems write the data first and fire their signal afterwards, so listeners find the new
 * values. Nothing here remembers which messages have run, so executing a message with counter
 * deltas twice applies them twice.
 */
using Game.Arena;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Guilds.GuildShop;
using Game.Identity;
using Game.Inbox;
using Game.Missions;
using Game.Passes;
using Game.Rewards;
using Game.Saves;
using Game.Summons;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using static Game.Inbox.ArenaMessage;

namespace Game.Players.Messages;

/// Executes system messages from the server, such as balance corrections, refunds and the end of arena cycles.
public sealed class SystemMessageHandler(
    IFeatureCountersService featureCounters, IEpisodeMapLookupService stages,
    IPassManagerProvider passes, ITimeProvider clock, IProjectContextSignalBus signals)
{
    /// <summary>
    /// Taken once, when the handler is constructed, and compared with the time of restart messages
    /// to tell whether the game has started since they were sent.
    /// </summary>
    readonly long start = clock.Now.toRoundedTimestamp();

    public void Execute(ArenaMessage message, IPlayer player)
    {
        // Only the two arena cases read the score, so the other messages don't depend on it.
        var (data, score) = (player.data, message.score);
        switch (message.sysType)
        {
            case SystemMessageTypes.Refund:
                Refund(message, player);
                break;
            // The name and the count of changes are reset together, before the signal, so that
            // listeners already read the placeholder name.
            case SystemMessageTypes.NameChange:
                (data.nameChanges, data.name) = (0, "RenameMe");
                signals.TryFire(new PlayerChangedNameSignal());
                break;
            case SystemMessageTypes.ResetCurrencies:
                // The amounts are the balances to end up with, not additions. Without a reward
                // list nothing changes.
                foreach (var reward in message.rewards ?? []) SetCurrency(reward, player);
                break;
            case SystemMessageTypes.CompleteStage:
                CompleteStage(message.infoPath ?? "", data);
                break;
            case SystemMessageTypes.RuzOriCycleEnded:
                // The result is copied into the save before the signal, since the signal itself
                // carries no data. It replaces a result that is still stored there.
                data.ruzOriSaveData.cycleToFinalize = new() { score = score.score, rank = score.rank, tier = score.tier, eventId = score.eventId };
                signals.TryFire(new RuzOriHandleCycleEndedSignal());
                break;
            case SystemMessageTypes.TowersArenaCycleEnded:
                data.TowersArenaSaveData.endedCycleData = new() { score = score.score, rank = score.rank, tier = score.tier, eventId = score.eventId };
                signals.TryFire(new TowersArenaHandleCycleEndedSignal());
                break;
            // Both types share one helper, which looks at sysType again: only the update type may
            // apply deltas.
            case SystemMessageTypes.UpdateSummonCounters or SystemMessageTypes.ResetSummonCounters:
                CorrectSummons(message, player);
                break;
            case SystemMessageTypes.UpdateFeatureCounters or SystemMessageTypes.ResetFeatureCounters:
                CorrectFeatures(message);
                break;
            case SystemMessageTypes.SetSummonMercyToGuaranteed:
                // For this type, var1 holds the summon currency as a number. ResetQuests below
                // reads the same field as a side quest type.
                MakeNextSummonGuaranteed((SummonCurrency)message.var1, player);
                break;
            case SystemMessageTypes.ResetVazovidiProgress:
                // Clears the progress of each listed difficulty, then the shared manager data, so
                // that neither is left describing the other's old state.
                foreach (var difficulty in SagaDifficultyExtensions.VazovidiDifficulties)
                    data.VazovidiProgressCollectionData.SettableInstance[difficulty] = null;
                data.VazovidiManagerData.Reset();
                break;
            case SystemMessageTypes.ResetQuests:
                ResetQuests((SideQuestType)message.var1);
                break;
            case SystemMessageTypes.GuildShopMemberReward:
                // A message without guild shop data counts as a guild pack, so the member still
                // receives something.
                KeepMemberReward(message.guildShopMessageData?.rewardType ?? GuildMemberRewardType.GuildPack, data);
                break;
            case SystemMessageTypes.GuildShopMemberMessagesSent:
                NotifyPurchase(message);
                break;
            case SystemMessageTypes.ClientRestartRequired:
                // With a start at 1000, a message from 1500 asks for a restart. After restarting
                // at 2000, the same message is ignored, which prevents an endless loop of
                // restarts.
                if (start < message.time) signals.TryFire(new ClientRestartRequiredSignal());
                break;
            // Types that have no case here are only logged, so they leave the player's data alone.
            default:
                VududuzLogger.LogWarning($"Unsupported system message {message.sysType}, ignoring");
                break;
        }
    }

    void Refund(ArenaMessage message, IPlayer player)
    {
        player.RefundRewards(message.refundRewards ?? []);
        // The refund itself is already done; this decides whether to explain it. Only the first
        // reward is examined: [50 diamonds, 100 gold] leads to a message about 50, while a list
        // that starts with gold, or an empty one, leads to none.
        if (message.refundRewards is not [{ rewardType: RewardType.diamond, amount: > 0 and var amount }, ..]) return;
        var now = clock.Now.toTimestamp();
        // The timestamp in the id keeps explanations of refunds at different times apart. Here
        // infoPath holds the translated body text, whereas CompleteStage messages use it for a
        // stage id.
        player.AddMessageToCache(new($"refund.explanation.{now}")
        {
            type = Types.Announcement,
            sysType = SystemMessageTypes.Refund,
            displayText = "Inbox.Message.Refund.Title".Translate(),
            infoPath = "Inbox.Message.Refund.Content".Translate(("amount", amount)),
            time = now,
        }, increaseActionCounter: false);
    }

    /// <summary>
    /// Sets a balance by clearing both the received and the spent amount and then adding the
    /// target. With 500 received and 200 spent, setting 1000 gives 1000 - 0. An amount of zero is
    /// valid and empties the balance; negative amounts and other reward types are only logged.
    /// </summary>
    static void SetCurrency(PlayerReward reward, IPlayer player)
    {
        if (reward.amount < 0) VududuzLogger.LogError("Can not set currency to less than 0");
        else if (reward.rewardType == RewardType.gold)
        {
            (player.data.gold, player.data.goldSpent) = (0, 0);
            player.AddGold(reward.amount);                        // uses AddGold, so that listeners are notified
        }
        else if (reward.rewardType == RewardType.diamond)
        {
            (player.data.diamonds, player.data.diamondsSpent) = (0, 0);
            player.AddDiamonds(reward.amount);
        }
        else VududuzLogger.LogError("Reward type must be gold or diamonds");
    }

    /// <summary>
    /// Completes a stage of the normal difficulty with one star and opens the one after it, as if
    /// the player had just won it.
    /// </summary>
    void CompleteStage(string stageId, PlayerData data)
    {
        var saga = data.GetSagaProgressData(SagaDifficulty.Normal);
        var stage = saga.GetStageProgress(stageId);
        // Has to run before MarkAsCompleted gives the stage its star. A stage that already had
        // stars was counted earlier and must not raise the total again.
        if (stage.stageStars == StageStars.None) data.GetStarsCollectionData(SagaDifficulty.Normal).starsCollected++;
        stage.MarkAsUnlocked();
        stage.MarkAsCompleted(StageStars.OneStar);
        // Without a following stage there is nothing to unlock, and the current episode stays as
        // it is.
        if (stages.GetDescriptorByStageId(stages.GetNextStageIdInGame(stageId)) is not { } next) return;
        saga.GetStageProgress(next.stageId).MarkAsUnlocked();
        // The next stage may belong to another episode, so the current episode is taken from its
        // descriptor.
        saga.SetCurrentEpisodeIndex(next.episodeType, next.episodeNumber);
    }

    void ResetQuests(SideQuestType quests)
    {
        // Missions are reset through the manager of their pass, so a quest type that maps to no
        // pass is only logged.
        if (quests.ToPassType() is { } pass) passes.GetManager(pass).ForceResetMissions(quests);
        else VududuzLogger.LogWarning($"ResetQuests message: unsupported side quest type {quests}, ignoring");
    }

    static void CorrectSummons(ArenaMessage message, IPlayer player)
    {
        // A reset takes priority over deltas for both message types. A correction with tokensDelta
        // 5 and no reset changes the counter in an update message, but does nothing in a reset
        // message. Currencies without a correction are skipped.
        foreach (var (currency, correction) in message.summonCountersAdjustments ?? new PerSummonCurrencyData<SupportSummonCountersAdjustments?>())
            if (correction is { shouldReset: true }) player.data.ResetSummonCounter(currency);
            else if (correction != null && message.sysType == SystemMessageTypes.UpdateSummonCounters)
                player.data.UpdateSummonCounter(currency, correction.tokensDelta, correction.summonsDelta);
    }

    void CorrectFeatures(ArenaMessage message)
    {
        // Unlike in CorrectSummons, the message type is decisive here: an update adds the delta
        // even if shouldReset is set, and a reset message skips entries without that flag. A
        // missing id is passed on as an empty one.
        foreach (var correction in message.featureCountersAdjustments ?? [])
            if (message.sysType == SystemMessageTypes.UpdateFeatureCounters)
                featureCounters.AddCount(correction.feature, correction.id ?? "", correction.delta);
            else if (correction.shouldReset) featureCounters.ResetCounter(correction.feature, correction.id ?? "");
    }

    static void MakeNextSummonGuaranteed(SummonCurrency currency, IPlayer player)
    {
        // Summons are found by the currency of their cost, and the first match is used. Those
        // without a config or cost are passed over.
        var summon = player.data.summonsData.Find(known => known.config?.cost?.currency == currency);
        if (summon != null) summon.SetMercyToFinalBeforeGuarantee();
        else VududuzLogger.LogWarning($"SetSummonMercyToGuaranteed: no summon instance for currency {currency}, skipping.");
    }

    void NotifyPurchase(ArenaMessage message)
    {
        var purchase = message.guildShopMessageData;
        // The pattern rejects missing data as well as a null or empty id, and the warning tells
        // which it was. Failed purchases are signalled too, with isSuccess false.
        if (purchase is { purchaseId.Length: > 0 }) signals.TryFire(new GuildShopDiamondPurchaseMessageSignal(purchase.purchaseId, purchase.isSuccess));
        else VududuzLogger.LogWarning($"GuildShopMemberMessagesSent message did not include {(purchase == null ? "guildShopMessageData" : "a purchaseId")}.");
    }

    /// Stores a reward from another guild member until the player collects it. If this version of the game doesn't know the type of reward, only reports an
    /// error.
    void KeepMemberReward(GuildMemberRewardType type, PlayerData data)
    {
        // The coin reward is a copy, so that the saved entry doesn't share an object with the
        // config. Null marks an unknown type.
        PlayerReward? reward = type switch
        {
            GuildMemberRewardType.GuildPack => new(RewardType.dailyPack, 1, GameConsts.GuildShop.DAILY_MEMBERS_PACK_SERIAL_ID),
            GuildMemberRewardType.GuildCoins => GuildShopDataConfig.GUILD_DIAMONDS_OFFER_MEMBERS_REWARD.GetCopy(),
            _ => null,
        };
        if (reward == null)
        {
            VududuzLogger.LogReportedError($"Unknown memberRewardType {type}");
            return;
        }
        data.UncollectedGuildShopMemberRewardsData.Add(new() { type = type, rewards = [reward] });
        signals.TryFire(new GuildShopMessagesChangedSignal());
    }
}
