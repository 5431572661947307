/*
 * Runs a series of battles without playing any: a battle that has already ended is handed to the
 * manager, and its result is reported as often as a test needs. The tests then compare the
 * manager's running state and summary, the recorded analytics and the pending summary in the
 * player's data. All of them work on one household, so settings, inventory and heroes changed
 * there are what the manager finds. Settings, boosters and queued heroes have to be in place
 * before the series starts. The last two tests go through the settings view model instead, which
 * decides how many battles are possible and begins the first one.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Costs;
using Game.Campaign;
using Game.Characters;
using Game.MultiBattles;
using Game.Players.Energy;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Game.Wording;
using Infrastructure.Clocks;
using Tests.Analytics;
using Tests.Campaign;
using Tests.Players;
using Xunit;

namespace Tests.MultiBattles;

public sealed class SeriesTests : IDisposable
{
    /// <summary>
    /// xunit makes a new instance of this class for each case, so neither heroes nor inventory
    /// carry over from one row to the next.
    /// </summary>
    readonly Household home = GrownPlayer.AtHome(30);
    readonly HeardAnalytics heard = new();
    readonly MultiBattleManager series;

    public SeriesTests() => series = home.Create<MultiBattleManager>(heard);

    /// <summary>
    /// Looked up in the player's data at each use, so that a test changes the very settings the
    /// series goes by.
    /// </summary>
    MultiBattleConfig Config => home.Player.data.GetMultiBattleConfig(MultiBattleConfigType.Campaign);

    public void Dispose() => home.Dispose();

    [Theory]
    [InlineData(1, BattleInfoResult.Victory, false, false, "BattlesLimitReached")]
    [InlineData(1, BattleInfoResult.Defeat, false, false, "BattlesLimitReached")]
    [InlineData(1, BattleInfoResult.Defeat, true, false, "BattleLose")]
    [InlineData(1, BattleInfoResult.Victory, false, true, "ManualStop")]
    [InlineData(3, BattleInfoResult.Retreat, false, false, "ManualStop")]
    [InlineData(3, BattleInfoResult.Retreat, true, false, "BattleLose")]
    [InlineData(3, BattleInfoResult.Defeat, false, false, null)]
    public void A_series_ends_for_the_first_reason_that_holds(int battles, BattleInfoResult result, bool stopsOnLose, bool isStopped, string? reason)
    {
        // Several reasons can hold at once, and the rows fix which one wins. One battle, lost,
        // with stopping on defeat gives BattleLose although the limit of one is reached as well. A
        // retreat counts as ManualStop, but as BattleLose if the series is to stop on defeat.
        Config.shouldStopOnLose = stopsOnLose;
        var battle = Start(battles, result);
        if (isStopped) series.StopAfterBattle();
        series.ReportBattleCompleted(battle, [], null, null, []);

        Assert.Equal(reason is null, series.IsMultiBattleRunning);
        // Without an end event the whole chain yields null, which is what a running series
        // expects. The reason must be the last thing in the event's text, because all that follows
        // "Reason=" is compared.
        Assert.Equal(reason, heard.Events.Find(text => text.StartsWith("MultiBattleEnd"))?.Split("Reason=")[1]);
        Assert.Equal(battles > 1 ? reason : null, series.SummaryDisplayData.stopReason);     // the reason why no more battles were fought
    }

    [Fact]
    public void Battles_for_a_boss_end_with_his_island()
    {
        var battle = Start(battles: 5);
        // The island closed a minute before the household's clock, and four of five battles are
        // still to come, so the limit can't be what ends the series.
        battle.VazovidiBattleInfo = new(default, home.Clock.Now.AddMinutes(-1).toRoundedTimestamp());
        series.ReportBattleCompleted(battle, [], null, null, []);
        Assert.False(series.IsMultiBattleRunning);
        Assert.Equal(0, series.SummaryDisplayData.battleCurrencySpent);      // the last battle didn't cost a key either
    }

    [Fact]
    public void The_sum_grows_by_copies_and_boosters_last_as_long_as_there_are_any()
    {
        (Config.is2XRewardsBoostEnabled, Config.is5XRewardsBoostEnabled) = (true, true);
        // Both boosts are switched on, but there is just one 2X booster and no 5X one. It is taken
        // away after the first report, so only one of the three battles counted below costs
        // double.
        home.Player.AddItemToInventory(PurchaseableItemTypes.RewardsBooster, RewardsBoosterType.Booster2X.Id(), 1);
        var (battle, gold) = (Start(battles: 5), new PlayerReward(RewardType.gold, 100));
        var price = home.Get<IBattleCurrencyCostProvider>().GetBattleCurrencyDataForStage(battle.StageData, battle.difficulty).amount;

        for (var i = 0; i < 3; i++)
        {
            series.ReportBattleCompleted(battle, [gold], null, null, []);
            series.ReportPlayerLevelUp([gold]);
            if (i == 0) home.Player.SubtractItemFromInventory(PurchaseableItemTypes.RewardsBooster, RewardsBoosterType.Booster2X.Id(), 1);
        }

        var (summary, letter) = (series.SummaryDisplayData, home.Player.data.pendingMultiBattleSummaryData!);
        // The reward object is reported three times and must still say 100 afterwards. If the sum
        // were kept in it, the next report would add the sum to itself. Rewards for level-ups are
        // summed apart from those for battles.
        Assert.Equal((100, 300, 300), (gold.amount, Assert.Single(summary.completionRewards).amount, Assert.Single(summary.labeledRewards).Rewards[0].amount));
        Assert.Equal((1 + 2 + 1) * price, summary.battleCurrencySpent);
        // The letter holds 300 and not 600, so it leaves out the gold from level-ups.
        Assert.Equal((3, 300), (letter.battlesCompleted, Assert.Single(letter.nonArtifactRewards).amount));
    }

    [Fact]
    public void The_letter_about_a_series_counts_what_was_sold_as_gold()
    {
        var kept = PlayerReward.PlayerArtifactReward(1, 2, ArtifactType.Weapon, extraSubModifiers: 0);
        // The copy of the artifact is marked as sold for 70, so it counts as gold: 100 + 70 = 170,
        // and one artifact remains. The letter is already there after the first of five battles,
        // while the series still runs.
        series.ReportBattleCompleted(Start(battles: 5), [new(RewardType.gold, 100), kept, new(kept) { sellForGold = 70 }], null, null, []);
        var letter = home.Player.data.pendingMultiBattleSummaryData!;
        Assert.Equal((1, 170), (letter.artifactsCollected, Assert.Single(letter.nonArtifactRewards).amount));
    }

    [Fact]
    public void The_queue_fills_free_places_and_who_can_learn_no_more_makes_way()
    {
        var queue = home.Get<MultiBattleHeroQueue>();
        ICharacter[] pupils = [.. home.Player.AllCharacters.Where(hero => hero is { Level: 1, Rank: 1 }).Take(3)];
        foreach (var pupil in pupils) queue.Toggle(pupil);
        // Heroes at positions 0 to 2 stay, so 3 and 4 are free. The first two pupils take them in
        // the order in which they were queued, and the third waits.
        var battle = Start(battles: 5, heroes: 3);
        Assert.Equal([(pupils[0].SerialId, 3), (pupils[1].SerialId, 4)], battle.localPlayerStartingArmy.Skip(3).Select(hero => (hero.SerialId, hero.Position)));

        // Two pupils are done but only one is waiting, so just one place changes hands. The first
        // pupil keeps position 3, though he has left the queue like the second.
        foreach (var pupil in pupils[..2]) pupil.IncreaseLevelTo(10);
        series.ReportBattleCompleted(battle, [], null, null, []);
        Assert.Equal([(pupils[0].SerialId, 3), (pupils[2].SerialId, 4)], series.Party.Skip(3).Select(hero => (hero.SerialId, hero.Position)));
        // The third pupil fights and is still in the queue: a place in the party doesn't remove
        // him from it.
        Assert.Equal([pupils[2].SerialId], queue.SerialIds);
    }

    [Fact]
    public void A_recruit_takes_over_the_number_of_somebody_given_away_but_not_his_place_in_the_queue()
    {
        var queue = home.Get<MultiBattleHeroQueue>();
        var gone = home.Recruit(RealContent.IdOf("pip"));
        queue.Toggle(gone);
        queue.RestoreQueueFromSnapshot(rules: null);
        home.Player.RemoveCharacterFromPlayer(gone, force: true);
        // The condition for the rest of the test. Only if the number is really used again could a
        // queue that remembers bare numbers take the newcomer for the one who left.
        Assert.Equal(gone.SerialId, home.Recruit(RealContent.IdOf("pip")).SerialId);
        queue.RestoreQueueFromSnapshot(rules: null);
        Assert.Empty(queue.SerialIds);
    }

    [Fact]
    public void The_queue_fights_from_the_first_battle_on()
    {
        var battle = home.Ended(new(home.AllStages[0].stageObject!, SagaDifficulty.Normal));
        // Three of the party, so that there is room for the pupil.
        ICharacter[] stands = [.. battle.localPlayer!.Party.Take(3)];
        var pupil = home.Player.AllCharacters.First(hero => hero is { Level: 1, Rank: 1 });
        home.Get<MultiBattleHeroQueue>().Toggle(pupil);
        home.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE).AddEnergy(100);
        home.Player.GetInventoryReference(ConsumableItemSystem.ITEM_ID_MULTI_BATTLE_CURRENCY, PurchaseableItemTypes.MultiBattleCurrency).itemAmount = 2;
        var settings = home.Get<MultiBattleSettingsViewModel>();
        BattleInfo? begun = null;
        settings.HandleShowSignal(new(battle, first => begun = first));

        // The callback puts the old party of three back while the series is starting. The pupil
        // must be in the first battle all the same.
        settings.Start(amountOfBattles: 2, makeWay: SeeTheStandsAgain);

        Assert.Contains(pupil.SerialId, begun!.localPlayerStartingArmy.Select(hero => hero.SerialId));

        void SeeTheStandsAgain()
        {
            battle.localPlayer!.SetParty(stands);
            battle.PlayerPartyChanged();
        }
    }

    [Theory]
    [InlineData(3, false, 0, 3)]
    [InlineData(30, false, 0, 8)]
    [InlineData(999, true, 2, 8)]
    public void So_many_battles_are_offered_as_energy_refills_and_tokens_allow(int tokens, bool usesRefills, int refills, int fromEnergy)
    {
        var (player, energy) = (home.Player, home.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE));
        // Leaves exactly 40 energy, enough for 8 battles at 5 each. With 3 tokens the tokens
        // decide, with 30 the energy does. The two refills owned count only if the setting allows
        // them, and each then adds a full EnergyCap.
        energy.UseEnergy(energy.EnergyRemaining - 40, "");
        player.GetInventoryReference(ConsumableItemSystem.ITEM_ID_MULTI_BATTLE_CURRENCY, PurchaseableItemTypes.MultiBattleCurrency).itemAmount = tokens;
        player.GetInventoryReference(GameConsts.Energy.EnergyRefillItemId(energy.Type), PurchaseableItemTypes.EnergyRefill).itemAmount = 2;
        Config.shouldUseRefill = usesRefills;
        var settings = home.Get<MultiBattleSettingsViewModel>();
        settings.HandleShowSignal(new(home.Ended(new(home.AllStages[0].stageObject!, SagaDifficulty.Normal)), _ => { }));

        Assert.Equal(fromEnergy + refills * energy.EnergyCap / 5, settings.MaxBattles);
    }

    BattleInfo Start(int battles, BattleInfoResult result = BattleInfoResult.Victory, int heroes = 5)
    {
        // The battle is over before the series begins, so a test can report it at once, and may
        // report the same one again for later battles.
        var battle = home.Ended(new(home.AllStages[0].stageObject!, SagaDifficulty.Normal), result);
        battle.localPlayerStartingArmy.RemoveAll(hero => hero.Position >= heroes);
        series.StartMultiBattle(MultiBattleConfigType.Campaign, battles, battle, BattleCurrencyType.Energy);
        return battle;
    }
}
