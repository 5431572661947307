/*
 * Gives the rewards of a finished battle and passes the outcome on. Both public methods call
 * HandleXpAndRewards, which gives experience, adds the gold and dragon food bonuses, hands out the
 * lists through Give and reports to the missions. They then notify the multi-battle manager and
 * fire the signal for the result screen. The lists in BattleStageRewards are shared and modified
 * along the way: amounts grow, chests become their contents, and after a victory some entries move
 * to labeled groups. The order of the steps therefore decides what each recipient sees.
 */
using Game.Analytics;
using Game.Artifacts;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Completion;
using Game.Dungeons;
using Game.Fusion;
using Game.LiveEvents;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Stages.Earnings;

public sealed class BattleStageRewardHandler(
    ILocalPlayerProvider players, ICharacterFactory characters, IGlobalRewardsBoostAggregator boosts, IRewardsMutator mutator,
    ISimpleRewardsHandler rewardsHandler, StageRewardMissionReporter missions, IMultiBattleManager multiBattles, IFusionManager fusions,
    ICompletionScreenPayloadCreator payloads, ILiveEventsActionsNotifier liveEvents, IRovuvodeDefinitionProvider dungeons,
    IAnalyticsManager analytics, ISaveGameService saves, IProjectContextSignalBus signals)
    : IBattleStageRewardHandler
{
    /// <summary>
    /// What the steps after the giving need. Food is the same object as in the reward lists, and
    /// its amount already includes Bonus.
    /// </summary>
    sealed record Given(CompletionScreenCharactersData Characters, bool DidPlayerLevelUp, List<(PlayerReward Food, int Bonus)> FoodBonuses);

    IPlayer Player => players.LocalPlayer!;

    public void HandleVictoryRewards(
        BattleInfo battleInfo, BattleStageRewards rewards, GameSource gameSource, BattleCompletionStats? prevTopCompletionStats, StageStars? stars)
    {
        var given = HandleXpAndRewards(battleInfo, rewards, gameSource, boosts.ExtraGoldMultiplierPercent);
        var (completion, firstTime) = (rewards.CompletionRewards, rewards.FirstTimeOnlyRewards);

        // The tournament is notified first, while the rewards still have their full amounts, including pass bonuses.
        if (battleInfo.StageData is RovuvodeStageData level)
            liveEvents.NotifyDungeonTournament(firstTime, completion, dungeons.GetByType(level.RovuvodeType));

        // Built before the multi-battle report and the payload, because TakeOutFusionHeroes and
        // SplitOff take their share out of the completion rewards. Otherwise these would be shown
        // twice, once with a badge and once without.
        LabeledRewardsGroup[] labeled =
        [
            .. Group(rewards.BlitzRewards, () => GameConsts.Blitz.BLITZ_REWARD_BADGE),
            .. Group(battleInfo.StageData is CampaignStageData ? TakeOutFusionHeroes(completion) : null, () => "Summon.Fusion".Translate()),
            .. Group(given.FoodBonuses.ConvertAll(SplitOff), () => "Pass.Elite".Translate(), "elite-pass-bg-color"),
        ];
        // This call and the next are wrapped separately, so that a failure in the multi-battle
        // report doesn't keep the result screen from appearing.
        SafeInvoker.Run(() => multiBattles.ReportBattleCompleted(battleInfo, completion, firstTime, labeled, given.Characters.CharactersBeforeXp));
        SafeInvoker.Run(() => signals.TryFire(new ShowCompletionScreenSignal(
            payloads.CreatePayloadStageVictory(battleInfo, given.Characters, stars, completion,
                firstTime, labeled, given.DidPlayerLevelUp, prevTopCompletionStats))));
    }

    public void HandleDefeatRewards(
        BattleInfo battleInfo, BattleStageRewards rewards, GameSource gameSource,
        Func<CompletionScreenCharactersData, bool, CompletionScreenPayload> getCompletionPayload)
    {
        // A defeat gets no extra gold, but the boosts for heroes' experience and dragon food still
        // apply.
        var given = HandleXpAndRewards(battleInfo, rewards, gameSource, goldPercent: 0);
        SafeInvoker.Run(() => multiBattles.ReportBattleCompleted(battleInfo, rewards.CompletionRewards, null, null, given.Characters.CharactersBeforeXp));
        SafeInvoker.Run(() => signals.TryFire(new ShowCompletionScreenSignal(getCompletionPayload(given.Characters, given.DidPlayerLevelUp))));
    }

    Given HandleXpAndRewards(BattleInfo battle, BattleStageRewards rewards, GameSource source, int goldPercent)
    {
        // Stays open until the method ends, so it spans the experience, the rewards and the
        // mission report.
        using var _ = saves.BeginTransaction();
        var heroes = GiveExperience(battle, rewards.RewardsGainedPerCharacter);
        var didPlayerLevelUp = Player.GainExperience(rewards.StageXp, ExperienceHolder.ExperienceSource.PlayerGainedXp, showLevelUpScreen: false);
        analytics.ReportPlayerGainedXp(rewards.StageXp, source.source!, source.details);

        // Must happen before Give, which pays out these amounts. Fractions are dropped: 150 gold
        // at 25 percent gain 37. The product is a long because 30,000,000 at 100 percent would
        // already exceed an int.
        foreach (var gold in All(rewards).Where(reward => reward.rewardType == RewardType.gold)) gold.amount += (int)((long)gold.amount * goldPercent / 100);
        var foodBonuses = battle.StageData is RovuvodeStageData { RovuvodeCategory: RovuvodeCategory.DragonFood } ? BoostDragonFood(All(rewards)) : [];

        // All artifacts that the player has won, including those that are sold immediately.
        List<ArtifactInstanceData> won = [];
        // Subscribed before the first Give, so that artifacts added by any of the three calls are
        // collected, and released when the method ends.
        using var subscriptionSet = new SubscriptionSet();
        subscriptionSet.To<ArtifactListChangedSignal>(signals, change =>
        {
            if (change.isAdded) won.Add(change.artifactInstanceData);
        });
        Give(rewards.CompletionRewards, source);
        Give(rewards.FirstTimeOnlyRewards, source);
        Give(rewards.BlitzRewards, new("BlitzVictory"));
        // Comes after the giving, so the lists hold the contents of chests and won is complete.
        SafeInvoker.Run(() => missions.Report(battle, All(rewards), won));
        return new(heroes, didPlayerLevelUp, foodBonuses);
    }

    /// Gives the experience to the heroes. Returns copies of the heroes from before, so that the result screen can animate the progress.
    CompletionScreenCharactersData GiveExperience(BattleInfo battle, Dictionary<int, GainedRewards> gains)
    {
        // The copies must be made before SpreadExperience changes the player's heroes. Heroes of
        // the starting army that the player doesn't have are skipped by OfType.
        List<ICharacter> before =
        [
            .. battle.localPlayerStartingArmy.Select(hero => Player.GetCharacterBySerialId(hero.SerialId)).OfType<ICharacter>()
                .Select(hero => characters.CreateCharacterFromExisting(hero, replacedPlayer: null, shouldCacheStats: false)),
        ];
        var percent = boosts.ExtraXpMultiplierPercent;
        // The percentage applies to Xp alone, not to a bonus that is already there. With Xp 90,
        // BonusXp 90 and 25 percent, the bonus becomes 90 + 22 = 112, and the hero gets 202.
        var boosted = gains.ToDictionary(gain => gain.Key, gain => gain.Value with { BonusXp = gain.Value.BonusXp + gain.Value.Xp * percent / 100 });
        Player.SpreadExperience(boosted.ToDictionary(gain => gain.Key, gain => gain.Value.Xp + gain.Value.BonusXp));
        return new(battle.localPlayerStartingArmy, before, boosted, [.. battle.SurvivingPartySerialIds()], battle.FriendlyDragon, battle.spawnToSummoner);
    }

    List<(PlayerReward Food, int Bonus)> BoostDragonFood(IEnumerable<PlayerReward> rewards)
    {
        var percent = boosts.ExtraDragonFoodMultiplierPercent;
        // Rounds up, so a small amount still gains something: 10 food at 25 percent give (250 +
        // 99) / 100 = 3. At 0 percent the result is 0 and the entry is dropped.
        List<(PlayerReward Food, int Bonus)> bonuses =
            [.. rewards.Where(reward => reward.IsDragonFood).Select(food => (food, bonus: (food.amount * percent + 99) / 100)).Where(entry => entry.bonus > 0)];
        foreach (var (food, bonus) in bonuses) food.amount += bonus;
        return bonuses;
    }

    /// Gives the rewards. Afterwards the list contains what the player has received, with the contents of chests instead of the chests.
    void Give(List<PlayerReward>? rewards, GameSource source)
    {
        if (rewards == null) return;
        mutator.MutateRewardsInPlace(rewards, allowArtifactsToExceedLimit: false);
        // The chests are set aside before they are removed, since the player collects only the
        // other rewards directly. The handler opens the chests, and what it returns is added to
        // the same list.
        var closed = rewards.FindAll(reward => reward.IsChanceReward);
        rewards.RemoveAll(reward => reward.IsChanceReward);
        Player.CollectRewards(rewards, source);
        if (closed.Count > 0) rewards.AddRange(rewardsHandler.HandleRewards(closed, source.source!, shouldShowCompletionScreen: false,
            sourceDetails: source.details));
    }

    /// <summary>
    /// Moves the heroes needed for an active fusion out of the given list and returns them in
    /// reverse order. They have already been given to the player, so this only affects what is
    /// shown.
    /// </summary>
    List<PlayerReward> TakeOutFusionHeroes(List<PlayerReward> rewards)
    {
        var needed = rewards.FindAll(IsNeeded);
        rewards.RemoveAll(IsNeeded);
        needed.Reverse();
        return needed;

        bool IsNeeded(PlayerReward reward) => reward.IsCharacterReward && fusions.IsCharacterRequiredForAnyActiveFusion(reward.itemId);
    }

    /// Takes the bonus that a pass adds to dragon food out of the reward, and returns it as a separate one for the result screen. The player has already
    /// received both.
    static PlayerReward SplitOff((PlayerReward Food, int Bonus) boost)
    {
        // Undoes the addition made in BoostDragonFood: 13 food with a bonus of 3 become 10 here
        // and 3 in the copy.
        boost.Food.amount -= boost.Bonus;
        return new(boost.Food) { amount = boost.Bonus };
    }

    /// <summary>
    /// The list is new but its rewards are the same objects, so changed amounts reach the original
    /// lists, while adding or removing entries would not.
    /// </summary>
    static List<PlayerReward> All(BattleStageRewards rewards)
        => [.. rewards.BlitzRewards ?? [], .. rewards.FirstTimeOnlyRewards ?? [], .. rewards.CompletionRewards];

    /// <summary>
    /// Null and empty lists give no group, so the caller can spread the result without a check. The
    /// label is a function so that it is only looked up for a group that is shown.
    /// </summary>
    static LabeledRewardsGroup[] Group(List<PlayerReward>? rewards, Func<string> label, string? colorName = null) =>
        rewards is [_, ..] ? [new(rewards, ShouldShowFirst: true, ILabeledData.LabelType.FloatingBadge, colorName, label())] : [];
}
