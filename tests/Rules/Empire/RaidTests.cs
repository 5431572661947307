/*
 * Checks how tower raids are derived from their number, opened, fought, decided by the clock and
 * followed by the next one. Apart from the table of raid numbers, the tests play in a Realm, and
 * most let Attacked prepare a save in which a given raid is due. They then let time pass through
 * realm.Do and call TryInitializeState where the orchestrator has to catch up. Raids, Battles,
 * State and Letters look into the household that is current when they are called, so call them
 * again after a "quit" instead of keeping their results.
 */
using Game.Battles;
using Game.Battles.Results;
using Game.Characters;
using Game.Completion;
using Game.Completion.Titles;
using Game.Empire.Raids;
using Game.Players.Messages;
using Infrastructure.Signals;
using Tests.Campaign;
using Tests.Players;
using Xunit;

namespace Tests.Empire;

public sealed class RaidTests
{
    /// <summary>
    /// In seconds, one more than 90 minutes. The tests need it to outlast an attack window, so a
    /// longer window would need a larger number here.
    /// </summary>
    const int LongerThanAnyWindow = 5401;

    /// <summary>
    /// The rows pin the edges of the numbering. -3 still gives a raid of one day, and int.MaxValue
    /// ends at 3000 days and dragon level 100 without an overflow. Days run ahead of the number: 13
    /// stays 13, 29 becomes 31 and 249 becomes 463. From 29 to 30 the dragon gains its first level,
    /// and from 249 to 250 it turns from Uncommon to Rare.
    /// </summary>
    [Theory]
    [InlineData(-3, "1 days, Force by ArmsReach, tower 1, dragon 0 0 Common, 970, DefenseTowerL1")]
    [InlineData(13, "13 days, Faith by ArmsReach, tower 2, dragon 0 0 Common, 2290, DefenseTowerL2")]
    [InlineData(29, "31 days, Wisdom by Goblins, tower 2, dragon 0 0 Common, 5020, DefenseTowerL3")]
    [InlineData(30, "32 days, Force by Hive, tower 2, dragon 1 1 Uncommon, 8840, DefenseTowerL3")]
    [InlineData(100, "128 days, Force by Demons, tower 2, dragon 10 2 Uncommon, 27650, DefenseTowerL6")]
    [InlineData(249, "463 days, Faith by Pirates, tower 2, dragon 29 2 Uncommon, 51500, DefenseTowerL9")]
    [InlineData(250, "466 days, Wisdom by Skeletons, tower 2, dragon 30 3 Rare, 56100, DefenseTowerL9")]
    [InlineData(int.MaxValue, "3000 days, Valor by Miners, tower 2, dragon 100 6 Legendary, 108700, DefenseTowerL9")]
    public void A_raid_follows_from_its_number(int number, string text)
    {
        // The values compared below come from the number and the tower level alone, so no services
        // are passed.
        var raid = TowerAttackDefinition.Create(number, playerCurrentTowerLevel: 1, deps: null);

        Assert.Equal(text, $"{raid.EffectiveDays} days, {raid.TargetTowerClass} by {raid.EnemyFaction}, tower {raid.TowerLevelRequirement}, "
            + $"dragon {raid.DragonLevel} {raid.DragonRank} {raid.DragonRarity}, {raid.EstimateEnemyPower()}, {raid.RewardBundle}");
    }

    [Fact]
    public void No_raid_comes_while_all_towers_lie_under_the_fog()
    {
        using var realm = new Realm(new());

        Assert.False(Raids(realm).IsAttackWindowActive);
        Assert.Equal((0, 0), (State(realm).lastAttackNumber, State(realm).pendingAttackNumber));
    }

    [Fact]
    public void Raiders_who_want_a_tower_under_the_fog_take_another_and_are_the_same_after_a_restart()
    {
        using var realm = Attacked(number: 35, towerLevel: 0);
        // Raiders builds a new list from the current household at each call. This one keeps the
        // party from before the restart, to be compared with the party read after it.
        var raiders = Raiders();

        realm.Do("quit 60");

        Assert.Equal(("ForceTower", 5), (Raids(realm).ActiveTowerManager!.StructureId, raiders.Count));
        Assert.Equal(raiders, Raiders());
        // The tower has level 0, so TryCreateBattle answers null although a raid with five raiders
        // is active.
        Assert.Null(Battles(realm).TryCreateBattle(Raids(realm).ActiveTowerManager!));

        List<(int, int)> Raiders() => [.. Raids(realm).ActiveEnemyParty.Select(raider => (raider.baseId, raider.level))];
    }

    /// `before` and `during` are the times that pass before and during the battle.
    [Theory]
    [InlineData(BattleInfoResult.Victory, 0, 0, 4, 1)]
    [InlineData(BattleInfoResult.Defeat, 0, 0, 3, 0)]
    [InlineData(BattleInfoResult.Retreat, 0, 0, 3, 0)]
    [InlineData(BattleInfoResult.Victory, 0, LongerThanAnyWindow, 4, 1)]
    [InlineData(BattleInfoResult.Victory, LongerThanAnyWindow, 0, 3, 0)]
    public void A_battle_begun_in_time_decides_the_raid(BattleInfoResult result, int before, int during, int nextRaid, int rewards)
    {
        using var realm = Attacked(number: 3, towerLevel: 1);
        // The battle is created while the window is open, before any waiting. So the last row can
        // start it too late, when the tower has already decided the raid and the victory brings no
        // reward.
        var (signals, battle) = (realm.Home.Get<IProjectContextSignalBus>(), Battles(realm).TryCreateBattle(Raids(realm).ActiveTowerManager!)!);
        List<CompletionScreenPayload> shown = [];
        signals.Subscribe<ShowCompletionScreenSignal>(signal => shown.Add((CompletionScreenPayload)signal.Payload));

        realm.Do($"wait {before}");
        // From this signal on, the battle decides the raid. In the fourth row the window runs out
        // during the fight, yet no letter comes and the victory still counts, with one reward and
        // then raid 4.
        signals.TryFire(new BattleStartingSignal(battle));
        realm.Do($"wait {during}");
        // Lets the orchestrator catch up in the middle of the battle, which must not settle the
        // raid before the result is known.
        Raids(realm).TryInitializeState();
        realm.Home.Get<IBattleCompletedHandler>().Execute(result, battle);

        Assert.Equal(rewards, Assert.Single(shown).MainRewards.Count);
        // The banner follows the result of the battle itself. Even the battle begun too late shows
        // Victory, only without rewards.
        Assert.Equal(result == BattleInfoResult.Victory ? CompletionScreenTitleBannerState.Victory : CompletionScreenTitleBannerState.Defeat, shown[0].TitleAreaViewModel!.BannerState);
        Assert.Equal(before > 0, Letters(realm).Any());
        // The number is read after ten more minutes and a restart. A won raid 3 is followed by 4,
        // while a lost one leaves 3, so the same number comes again.
        realm.Do("quit 600");
        Assert.Equal(nextRaid, State(realm).activeAttackNumber);
    }

    /// The mine in the tower's quarter produces 60 gold six times an hour. Gold from the mine in the centre isn't taken.
    [Theory]
    [InlineData("wait", 1, 360, "empire.tower.defeated.ForceTower", 3)]
    [InlineData("quit", 1, 360, "empire.tower.defeated.ForceTower", 3)]
    [InlineData("wait", 4, 0, "empire.tower.victory.ForceTower", 4)]
    [InlineData("quit", 4, 0, "empire.tower.victory.ForceTower", 4)]
    public void A_raid_that_runs_out_is_decided_by_the_towers_power(string how, int towerLevel, int stolen, string messageId, int nextRaid)
    {
        using var realm = Attacked(number: 3, towerLevel);
        // What the mines yield while time passes would hide the theft, so it is left out of the
        // balance both here and at the end.
        var gold = realm.Home.Player.gold - realm.Mined.gold;
        Assert.Equal(stolen > 0, Raids(realm).ActiveTowerManager!.ShouldShowAttackWarning);

        realm.Do($"{how} {LongerThanAnyWindow}");
        Raids(realm).TryInitializeState();
        // Another restart must not decide the raid a second time: the gold is taken once and a
        // single letter remains.
        realm.Do("quit 0");

        Assert.Equal(gold - stolen, realm.Home.Player.gold - realm.Mined.gold);
        Assert.StartsWith(messageId, Assert.Single(Letters(realm)));
        Assert.Equal(nextRaid, State(realm).activeAttackNumber);
    }

    [Theory]
    [InlineData("wait")]
    [InlineData("quit")]
    public void A_clock_that_is_set_back_keeps_no_raid_waiting(string how)
    {
        using var realm = Attacked(number: 3, towerLevel: 1);
        var left = Raids(realm).SecondsUntilEndActiveWindowEnds;

        // Sets the clock back by ten days. The remaining time must not grow by those 864000
        // seconds, and waiting for just that time must then finish the raid.
        realm.Do($"{how} -864000");
        Assert.Equal(left, Raids(realm).SecondsUntilEndActiveWindowEnds);
        realm.Do($"wait {left}");
        Assert.True(State(realm).didFinalizeAttack);
        Raids(realm).TryInitializeState();
        Assert.True(Raids(realm).IsAttackWindowActive);
    }

    [Fact]
    public void The_next_raid_comes_even_if_somebody_who_hears_of_the_last_ones_end_fails()
    {
        using var realm = Attacked(number: 3, towerLevel: 4);
        realm.Home.Get<IProjectContextSignalBus>().Subscribe<TowerAttackStateChangedSignal>(_ => throw new InvalidOperationException("Broken on purpose"));
        // The clock is moved directly, without the frames that "wait" would run. So
        // TryInitializeState has to close raid 3 and open raid 4 in one call, despite the listener
        // that throws.
        realm.Home.Clock.Now += TimeSpan.FromSeconds(LongerThanAnyWindow);
        Raids(realm).TryInitializeState();
        Assert.Equal((4, true), (State(realm).activeAttackNumber, Raids(realm).IsAttackWindowActive));
    }

    [Fact]
    public void A_planned_raid_opens_at_its_time_for_half_an_hour_at_least()
    {
        using var realm = Attacked(number: 3, towerLevel: 1);
        // Five minutes are asked for, but the window opens with 1800 seconds. It is still shut
        // after 99 seconds and open after 100, so the planned second already belongs to it.
        Raids(realm).SetNextAttackInSeconds((TowerStructureManager)realm["ForceTower"], seconds: 100, overrideAttackWindowMinutes: 5);

        realm.Do("quit 99");
        Assert.False(Raids(realm).IsAttackWindowActive);
        realm.Do("wait 1");
        Assert.Equal(1800, Raids(realm).SecondsUntilEndActiveWindowEnds);
    }

    [Fact]
    public void Each_tower_has_a_machine_of_its_class_that_grows_with_it()
    {
        using var realm = new Realm(GrownPlayer.Disk(day: 180));
        foreach (var tower in realm.Kingdom.Structures.OfType<TowerStructureManager>())
        {
            // Read before the level rises, so that a power remembered from the old level would
            // fail the comparison below.
            var power = tower.WarMachinePower;
            realm.Kingdom.GetStructureData(tower.Instance).level++;

            Assert.Equal(tower.StructureClass, tower.GetWarMachineCharacter(allowCache: true)!.ClassId);
            Assert.True(tower.WarMachinePower > power);
        }
    }

    static TowerAttackOrchestrator Raids(Realm realm) => realm.Home.Get<TowerAttackOrchestrator>();
    static RaidBattleFactory Battles(Realm realm) => realm.Home.Create<RaidBattleFactory>(realm.Home.BattleCreator());
    static TowerAttackStateSaveData State(Realm realm) => realm.Home.Player.data.EmpireData.TowerAttacks.State;
    static IEnumerable<string> Letters(Realm realm) =>
        realm.Home.Get<PlayerMessagesManager>().Messages.Select(message => message.key!).Where(key => key.StartsWith("empire.tower.", StringComparison.Ordinal));

    /// A kingdom in which only the first quarter is unlocked, when this raid begins.
    static Realm Attacked(int number, int towerLevel)
    {
        var realm = new Realm(GrownPlayer.Disk(day: 1));
        // The transaction has to end before "quit 0", which goes on with a copy of the disk.
        using (realm.Home.Saves.BeginTransaction())
        {
            realm.Kingdom.GetStructureData(realm["ForceTower"].Instance).level = towerLevel;
            realm.Kingdom.GetStructureData(realm["ForceGoldMine"].Instance).level = 1;
            // The raid that comes is the one after the last, so raid 3 is reached by storing 2.
            realm.Home.Player.data.EmpireData.towerAttacks = new() { state = new() { lastAttackNumber = number - 1 } };
        }
        // Reopens the game at the same moment, so that the raid begins from the changed save.
        realm.Do("quit 0");
        return realm;
    }
}
