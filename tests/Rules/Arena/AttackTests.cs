/*
 * Plays battles through ArenaDay and checks what the player is paid, what the server hears and
 * what stays in the save. Each case has its own ArenaDay, so nothing carries over between tests.
 * Failures come from the server's switches, which are turned on only for the steps that should
 * fail, and the end of a day or cycle comes from moving the clock. Opening the arena with
 * Opponents also delivers reports that are still owed, so several tests call it just for that.
 * Where isRaids is a parameter, the same expectations hold for both arenas unless the case names
 * its own.
 */
using Game.Arena;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Empire;
using Game.PartySelection;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Wording;
using Infrastructure.Signals;
using Tests.Analytics;
using Tests.Notifications;
using Xunit;

namespace Tests.Arena;

/// Tests for both arenas, unless they say otherwise.
public sealed class AttackTests
{
    [Theory, InlineData(false), InlineData(true)]
    public async Task A_win_brings_points_medal_and_at_the_second_one_a_barrel(bool isRaids)
    {
        using var day = new ArenaDay(isRaids);
        var cards = await day.Opponents();
        Assert.Equal(10, cards.Count);
        Assert.All(cards, card => Assert.True(card.party.Count == 5 && card.power > 0));

        var first = await day.Fight(cards[0]);
        // The server starts at 0 and adds 20 for a win, which is also what the card promises.
        Assert.Equal((0, first.Card.attackStats.winScoreDelta, 0), (first.OldScore, first.NewScore, first.ErrorCode));
        Assert.NotNull(first.Payment!.MedalReward);
        Assert.Null(first.Payment.Milestone);

        var second = await day.Fight(cards[1]);
        // The first win reaches no checkpoint. The second one does, and its milestone comes with
        // the payment of that same fight.
        Assert.Equal(2, second.Payment!.Milestone!.Wins);
        Assert.NotEmpty(second.Payment.Barrel!.Rewards);
        Assert.Equal((2, 0, second.NewScore), (day.Cycle.victories, day.Cycle.losses, day.Mode.Stats.Score));
        // The set isn't complete yet, so the same cards come back in their old places, the two
        // beaten ones marked as won.
        Assert.Equal([BattleResult.Win, BattleResult.Win], (await day.Opponents()).Take(2).Select(card => card.battleResult));
    }

    /// <summary>
    /// The second value says whether the game is restarted before the server answers again. If it
    /// is, what is owed has to come from the save.
    /// </summary>
    [Theory, InlineData(false, true), InlineData(true, true), InlineData(false, false), InlineData(true, false)]
    public async Task A_win_that_the_server_has_not_heard_is_paid_once_at_the_latest_when_the_arena_next_opens(bool isRaids, bool isRestarted)
    {
        using var day = new ArenaDay(isRaids);
        // Must be set before the arena opens, so that the first answer of the server already
        // carries it. It also decides the tier whose barrel is expected below.
        var start = day.CycleStartScore = day.Mode.Tiers.TierModels[^1].MinScore;
        var cards = await day.Opponents();
        day.IsSilent = true;
        // The second card is fought first, so the order of the fights differs from the order of
        // the cards.
        await day.Fight(cards[1]);
        var outcome = await day.Fight(cards[0]);
        Assert.Equal((day.Mode.ErrorCodes.ClientBattleErrorEndedBattleNotReported, 0), (outcome.ErrorCode, outcome.ScoreDelta));
        // Attempts without an answer must not use up the limit on reports. Otherwise these ten
        // looks would make the game give up on both wins.
        for (var look = 0; look < 10; look++) await day.Opponents();

        using var restarted = isRestarted ? day.Restart() : null;
        // Without a restart the same day goes on. `restarted` is then null, which `using` accepts.
        var next = restarted ?? day;
        next.IsSilent = false;
        await next.Opponents();
        // Opening once more must not count or pay the wins again.
        await next.Opponents();
        Assert.Equal((2, 0, false), (next.Cycle.victories, next.Cycle.losses, next.Cycle.Battle(cards[0].id)!.requiresReporting));
        Assert.Equal(next.Score, next.Mode.Stats.Score);
        // Two wins of 20 points each, so 40 above the start.
        Assert.Equal(start + cards.Take(2).Sum(card => card.attackStats.winScoreDelta), next.Score);
        var barrel = Assert.Single(next.Mode.Manager.TakeLateMilestones()).Barrel!;
        Assert.NotEmpty(barrel.Rewards);
        // The barrel has to come from the tier the player was in, at its checkpoint for two wins.
        Assert.Equal(next.Mode.MilestonesOf(next.Mode.Tiers.TierModels[^1].Type).TryGetMilestoneCheckpoint(2)!.Reward!.var1, ((ChanceReward)barrel.ContainerReward).AsPlayerReward.var1);
        // Taking the late milestones empties the list, so they can be shown only once.
        Assert.Empty(next.Mode.Manager.TakeLateMilestones());
    }

    [Fact]
    public async Task A_win_of_yesterday_of_which_the_server_hears_late_does_not_bring_todays_barrel_again()
    {
        using var day = new ArenaDay(isRaids: true);
        var late = (await day.Opponents())[0];
        // Enough tickets for the three fights, so that none of them fails for want of one.
        day.Tickets.AddEnergy(20);
        day.IsSilent = true;
        await day.Fight(late);

        day.IsSilent = false;
        // Another raid day but still the same cycle, as the old battle is found in day.Cycle
        // below.
        day.Home.Clock.Now += TimeSpan.FromDays(1);
        var cards = (await day.Mode.Manager.GeneratePotentialBattles(default)).Value;
        var owed = day.Cycle.Battle(late.id)!;
        owed.requiresReporting = false;                           // only this report is lost
        await day.Fight(cards[0]);
        // Today's second win takes today's barrel before the old win is reported.
        Assert.NotNull((await day.Fight(cards[1])).Payment!.Milestone);

        // Owed again, so the next report carries yesterday's win.
        owed.requiresReporting = true;
        var battleRewards = Assert.Single((await day.Mode.Manager.ReportUnreportedBattles(default)).Value);
        // The old win is paid as a win but without a milestone. If it counted for today, the
        // barrel would come twice.
        Assert.Equal((true, null), (battleRewards.IsWon, battleRewards.Milestone));
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task A_game_that_is_closed_in_a_battle_has_lost_it_once_and_the_rival_waits(bool isRaids)
    {
        using var day = new ArenaDay(isRaids);
        // With 0 points the loss wouldn't show, because the server doesn't go below zero. From 50
        // it leads to 40.
        day.Score = 50;
        var card = (await day.Opponents())[0];
        // Begun and never ended, which is how a closed game leaves a battle.
        day.Attack(card);

        using var next = day.Restart();
        // Opening the arena after the restart settles the open battle as a defeat and reports it.
        await next.Opponents();
        Assert.Equal((0, 1, 50 + card.attackStats.loseScoreDelta), (next.Cycle.victories, next.Cycle.losses, next.Score));

        // The card from before the restart can still be fought. The new end time makes it a new
        // battle for the server, so the 20 points are added to the 40.
        var again = await next.Fight(card);
        Assert.Equal((1, 1), (next.Cycle.victories, next.Cycle.losses));
        Assert.Equal(card.attackStats.winScoreDelta, again.ScoreDelta);
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task A_win_of_which_nobody_has_heard_is_not_taken_for_the_defeat_before_it(bool isRaids)
    {
        using var day = new ArenaDay(isRaids);
        var card = (await day.Opponents())[0];
        day.IsSilent = true;
        await day.Fight(card, BattleInfoResult.Defeat);
        day.IsSilent = false;
        // Now the server knows the defeat, and the same card carries it into the next fight.
        await day.Mode.Manager.ReportUnreportedBattles(default);
        day.IsSilent = true;
        var outcome = await day.Fight(card);
        // If the settled defeat were taken for the answer to this fight, the error would be
        // missing. The win stays unpaid until it is reported.
        Assert.Equal((false, day.Mode.ErrorCodes.ClientBattleErrorEndedBattleNotReported), (outcome.Payment is not null, outcome.ErrorCode));
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task A_report_that_always_fails_is_not_sent_for_ever(bool isRaids)
    {
        using var day = new ArenaDay(isRaids);
        var card = (await day.Opponents())[0];
        // These failures count as answered, so they use up attempts, unlike a silent server.
        day.IsBroken = true;
        await day.Fight(card);
        // With the one from the fight there are up to eleven chances to report.
        for (var i = 0; i < 10; i++) await day.Mode.Manager.ReportUnreportedBattles(default);
        Assert.False(day.Cycle.Battle(card.id)!.requiresReporting);
        // The counter stops one above the limit, though the loop goes on calling.
        Assert.Equal(day.Mode.MaxReportAttempts + 1, day.Cycle.Battle(card.id)!.reportAttempts);
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task Whoever_cannot_pay_or_whose_battle_breaks_owes_nothing(bool isRaids)
    {
        using var day = new ArenaDay(isRaids);
        var cards = await day.Opponents();
        var tickets = day.Tickets.EnergyRemaining;
        // Without a ticket the attack must leave no trace that is owed later.
        day.Tickets.UseEnergy(tickets, "test");
        day.Attack(cards[0]);
        // The tickets come back, so that the second fight fails only because of its result.
        day.Tickets.AddEnergy(tickets);
        await day.Fight(cards[1], BattleInfoResult.BackendError);
        Assert.DoesNotContain(day.Cycle.Battles, battle => battle.requiresReporting || battle.battleResult != BattleResult.None);
        // Neither case may even try to report.
        Assert.DoesNotContain("battle-report", day.Heard);
    }

    [Fact]
    public async Task A_milestone_without_a_barrel_brings_its_reward_as_it_is()
    {
        // A table with a single step: 500 gold at the first win. It replaces the one of the tier
        // in which a new player starts.
        RuzOriVictoryMilestonesConfiguration gold = new([new() { Wins = 1, Reward = new(RewardType.gold, 500) }]);
        using var day = new ArenaDay(isRaids: false, economy: new() { milestonesPerTier = new() { { TierType.Bronze1, gold } } });
        var before = day.Home.Player.gold;
        var battleRewards = (await day.Fight((await day.Opponents())[0])).Payment!;
        // Without a barrel the reward is given directly, and the gold is already on the account
        // when the fight returns.
        Assert.Equal((null, 500, before + 500), (battleRewards.Barrel, battleRewards.PlainReward!.amount, day.Home.Player.gold));
    }

    /// The main arena continues with the last known score.
    [Theory, InlineData(false, ""), InlineData(true, "ServerError 7")]
    public async Task Only_the_raids_tell_that_the_score_is_missing(bool isRaids, string expected)
    {
        using var day = new ArenaDay(isRaids);
        await day.Opponents();
        List<string> told = [];
        day.Mode.Stats.OnServerError += (error, code) => told.Add($"{error} {code}");
        // Only after the arena has opened once, so that there is a last known score to go on with.
        day.ErrorCode = 7;
        await day.Mode.Stats.UpdateStatsFromBackend();
        Assert.Equal(expected, string.Join(", ", told));
    }

    [Theory, InlineData(false, "RuzOriRefreshError ErrorCode=7"), InlineData(true, "TowersArenaRefreshError ErrorCode=7")]
    public async Task Other_opponents_that_the_server_refuses_are_reported(bool isRaids, string expected)
    {
        using var day = new ArenaDay(isRaids);
        await day.Opponents();
        var analytics = new HeardAnalytics();
        // A second service for the same rules, so that its events go to a recorder the test can
        // read.
        var opponents = day.Create<ArenaOpponentsService>(day.Mode, analytics);
        day.ErrorCode = 7;
        // The refresh hands back the server's code, and the event has to carry the same one.
        Assert.Equal(7, await opponents.ManuallyRefresh(isPaid: false));
        Assert.Contains(expected, analytics.Events);
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task Other_opponents_that_do_not_come_cost_nothing(bool isRaids)
    {
        using var day = new ArenaDay(isRaids);
        await day.Opponents();
        day.Home.Player.AddDiamonds(20);
        var opponents = day.Create<ArenaOpponentsService>(day.Mode);
        var diamonds = day.Home.Player.diamonds;
        day.IsSilent = true;
        // Null means that the refresh worked, so a silent server must give something else.
        Assert.NotNull(await opponents.ManuallyRefresh(isPaid: true));
        // A failed refresh costs no diamonds and doesn't start the wait for the next free one.
        Assert.Equal((diamonds, 0L), (day.Home.Player.diamonds, opponents.GetSecondsUntilNextFreeRefresh()));

        day.IsSilent = false;
        Assert.Null(await opponents.ManuallyRefresh(isPaid: true));
        // Only a refresh that worked is paid for. It also starts the wait of 900 seconds, a
        // quarter of an hour, even though it wasn't the free one.
        Assert.Equal((diamonds - ArenaOpponentsService.DIAMONDS_COST, 900L), (day.Home.Player.diamonds, opponents.GetSecondsUntilNextFreeRefresh()));
    }

    [Fact]
    public async Task Yesterdays_opponents_are_gone_even_if_no_others_come()
    {
        using var day = new ArenaDay(isRaids: true);
        await day.Opponents();
        var opponents = day.Create<ArenaOpponentsService>(day.Mode);
        await opponents.Load();
        Assert.Equal(10, opponents.Cards.Count);

        day.IsSilent = true;
        // The class of the raids changes with the day, so these cards no longer fit. The server is
        // silent, so there is nothing to replace them.
        day.Home.Clock.Now += TimeSpan.FromDays(1);
        await opponents.Load();
        // An empty list is right here. Keeping the old cards would offer battles of a day that is
        // over.
        Assert.Empty(opponents.Cards);
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task Others_come_only_when_all_are_beaten_and_not_when_the_last_one_has_won(bool isRaids)
    {
        using var day = new ArenaDay(isRaids);
        await day.Opponents();
        // Eleven fights follow, the ten cards and the last one again.
        day.Tickets.AddEnergy(20);
        var opponents = day.Create<ArenaOpponentsService>(day.Mode);
        await opponents.Load();
        // Kept from before the fights, so that the ids can be compared after the next Load.
        var (cards, last) = (opponents.Cards, opponents.Cards[^1]);
        foreach (var card in cards) await day.Fight(card, card == last ? BattleInfoResult.Defeat : BattleInfoResult.Victory);
        await opponents.Load();
        Assert.Equal(cards.Select(card => card.id), opponents.Cards.Select(card => card.id));
        // A lost battle leaves its card open to be fought again, so this one still keeps the set
        // from being complete.
        Assert.Equal(last.id, Assert.Single(opponents.Cards, card => card.battleResult == BattleResult.None).id);

        await day.Fight(last);
        await opponents.Load();
        // With the tenth victory the set is complete, and Load brings cards that nobody has
        // fought.
        Assert.DoesNotContain(opponents.Cards, card => card.battleResult != BattleResult.None);
    }

    /// <summary>
    /// In the third case the old cycle has already left the save when the battle ends.
    /// </summary>
    [Theory, InlineData(false, false), InlineData(true, false), InlineData(false, true)]
    public async Task A_battle_that_outlasts_its_cycle_gives_the_ticket_back_once_and_keeps_the_chest(bool isRaids, bool isChestReady)
    {
        using var day = new ArenaDay(isRaids);
        var cards = await day.Opponents();
        // Five finished battles give the old cycle a record that the late one must not change.
        foreach (var card in cards.Take(5)) await day.Fight(card, BattleInfoResult.Defeat);
        var cycleId = day.Mode.Manager.CurrentCycleId;

        var late = day.Attack(cards[6]);
        // Longer than a cycle of seven days, so the battle ends in a later one wherever in the
        // week it began.
        day.Home.Clock.Now += TimeSpan.FromDays(8);
        if (isChestReady) day.Save.RemoveCycle(cycleId);
        day.Tickets.UseEnergy(2, "test");
        // Counted only after the clock has moved and two tickets are spent, so that what eight
        // days may bring isn't taken for the refund.
        var before = day.Tickets.EnergyRemaining;
        day.End(late, BattleInfoResult.Victory);
        var outcome = await day.Mode.Battles.EndBattle(late);
        Assert.Equal(day.Mode.ErrorCodes.ClientErrorCycleEndedAfterBattle, outcome.ErrorCode);
        // Exactly one more: the ticket comes back even if the cycle is gone, but not twice.
        Assert.Equal(before + 1, day.Tickets.EnergyRemaining);
        // Still the five defeats. The late win is added neither to them nor in their place.
        if (!isChestReady) Assert.Equal(5, day.Save.Cycle(cycleId)!.losses);
    }

    [Fact]
    public async Task Nobody_defends_a_tower_that_has_to_be_built_first()
    {
        using var day = new ArenaDay(isRaids: true);
        await day.Opponents();
        var defense = day.Create<TowersArenaDefenseParty>(day.Mode.Stats);
        var tower = defense.MissingTower!;
        // Before anything is built, the defence names the castle as the place to build first.
        Assert.Equal((true, EmpireStructureType.Castle), (defense.Tower is null, defense.BuildingSite!.Type));

        // Raising the level builds the tower directly in the save data. The same defence object
        // has to notice it without being created again.
        day.Home.Get<IEmpireManager>().GetStructureData(tower.Instance).level = 1;
        Assert.Equal((tower.StructureId, null), (defense.Tower?.StructureId, defense.BuildingSite));
    }

    [Fact]
    public async Task The_defenders_of_a_tower_are_shown_in_their_places_wherever_they_fought_since()
    {
        using var day = new ArenaDay(isRaids: true);
        await day.Opponents();
        var defense = day.Create<TowersArenaDefenseParty>(day.Mode.Stats);
        var tower = defense.MissingTower!;
        day.Home.Get<IEmpireManager>().GetStructureData(tower.Instance).level = 1;
        var heroes = day.Home.Player.AllCharacters.Take(2).ToArray();
        // Saved with the places 0 and 2. The gap shows whether places are kept or just numbered
        // through.
        day.Home.Get<IGameProgressManager>().PersistParty(PlayerPartyKeyProvider.GetPartyKeyForStructure(tower.StructureId), null,
            heroes.Select((hero, index) => new CharacterAssignment(hero.SerialId, 2 * index)));
        // Both now stand on place 3, as after other battles. The defence must go by the saved
        // party instead.
        foreach (var hero in heroes) hero.Position = 3;
        Assert.Equal([0, 2], defense.PartyByPlace.Keys.Order());
    }

    [Fact]
    public void Whoever_guards_the_gate_keeps_his_place_in_a_party_that_is_just_being_chosen()
    {
        using var day = new ArenaDay(isRaids: false);
        var guard = day.Home.Player.AllCharacters[0];
        // Saved on place 2, while his position just below is 4, as in a party that is being put
        // together.
        day.Home.Get<IGameProgressManager>().PersistParty(PermanentPartyKeys.ARENA_DEFENCE, null, [new(guard.SerialId, 2)]);
        (guard.Status, guard.Position) = (CharacterWorldStatus.RuzOriArena, 4);
        var defense = day.Create<ArenaDefenseParty>();
        Assert.Same(guard, Assert.Single(defense.Party));
        Assert.Equal(2, Assert.Single(defense.PartyByPlace.Keys));
        // Looking at the defence only reads. Writing the saved place into the hero would move him
        // in the other party.
        Assert.Equal(4, guard.Position);
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task Whoever_has_earned_a_chest_even_by_defeats_is_reminded_when_it_comes(bool isRaids)
    {
        using var day = new ArenaDay(isRaids);
        var reminders = new Reminders();
        // Takes its own rules first and those of the other arena second. The other arena has no
        // battles, so it must not remind.
        using var reminding = day.Create<ArenaReminders>(day.Mode, isRaids ? day.Create<MainArenaRules>() : day.Create<TowersArenaRules>(), reminders);
        reminding.Initialize();
        foreach (var (fought, card) in (await day.Opponents()).Take(ArenaRules.MIN_BATTLE_COUNT_FOR_REWARDS).Index())
        {
            // Checked before each fight, so the reminder can't come earlier than the last battle
            // that is needed.
            Assert.True(reminders.Due.Count == 0, $"after {fought}");
            await day.Fight(card, BattleInfoResult.Defeat);
            day.Home.Get<IProjectContextSignalBus>().Fire(new ArenaBattleSettledSignal());
        }
        // Due after as many seconds as the cycle still has, and set only once.
        Assert.Equal([$"{day.Mode.AnalyticsName} {day.Mode.Stats.SecondsRemaining}"], reminders.Due);
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task Only_what_the_last_ten_opponents_wear_outlives_the_game(bool isRaids)
    {
        using var day = new ArenaDay(isRaids);
        await day.Opponents();
        // A second set after the first, so the save now holds the equipment of twenty opponents
        // and only that of the last ten is still in use.
        var cards = (await day.Mode.Manager.GeneratePotentialBattles(default)).Value;
        var worn = cards.SelectMany(card => card.party).SelectMany(hero => hero.EquippedArtifacts).ToList();
        Assert.True(day.Home.Player.data.EnemyArtifacts.Count > worn.Count && worn.Count > 0);
        // Leaves one hero wearing an artifact that the save no longer knows.
        day.Home.Player.data.EnemyArtifacts.Remove(worn[0]);

        day.Home.Get<UnusedEnemyArtifactCleaner>().PerformCleanup(day.Home.Player);
        Assert.Equal(worn.Skip(1).Order(), day.Home.Player.data.EnemyArtifacts.Keys.Order());
        // The cleaner has to work both ways: it removes artifacts that nobody wears, and takes the
        // missing one off the hero who wore it.
        Assert.Equal(worn.Skip(1).Order(), day.Cycle.Battles.SelectMany(battle => battle.Defenders).SelectMany(hero => hero.equippedArtifacts!).Order());
        Assert.Equal(10, day.Cycle.Battles.Count());
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task Opponents_of_a_week_without_a_chest_leave_the_save_when_new_ones_come(bool isRaids)
    {
        using var day = new ArenaDay(isRaids);
        await day.Opponents();
        // Past the end of any cycle. Nobody was fought in the old one, so it has earned no chest.
        day.Home.Clock.Now += TimeSpan.FromDays(8);
        await day.Opponents();
        // Counted over all saved cycles. If the old opponents had stayed, there would be twenty.
        Assert.Equal(10, day.Save.Cycles.Sum(cycle => cycle.Record.Battles.Count()));
    }

    [Fact]
    public async Task A_battle_that_the_server_never_sees_stays_in_the_log_when_other_opponents_come()
    {
        using var day = new ArenaDay(isRaids: false);
        // A bot card carries a fixed server id, as the server doesn't know it. First fails if the
        // set has none.
        var bot = (await day.Opponents()).First(card => card.serverId == GameConsts.RuzOri.BOT_BATTLE_SERVER_ID);
        await day.Fight(bot);
        // New opponents replace the old cards, but a battle that was fought has to stay for the
        // log.
        await day.Mode.Manager.GeneratePotentialBattles(default);
        Assert.Equal(bot.playerName, Assert.Single((await day.Mode.Manager.GetBattleLogs(default)).Value.Logs).originBattle.playerName);
        // The bots' own data must be cleaned together with the battles, leaving one entry for each
        // bot battle in the cycle.
        Assert.Equal(day.Cycle.Battles.Count(battle => battle.serverId == GameConsts.RuzOri.BOT_BATTLE_SERVER_ID), ((RuzOriCycleSDO)day.Cycle).BotArenaData.Count);
    }
}
