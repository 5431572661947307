/*
 * Checks how old saves are brought up to date, and how the build fingerprint reacts to changed
 * data. Two tests run the game's real migrations on a prepared save; two give a runner its own
 * steps or a faked island, to see what happens when one fails. xUnit creates the class anew for
 * each test, so the field save starts fresh and a test can change it freely. What a migration has
 * done must be remembered outside the runners, because the tests run them repeatedly on the same
 * save.
 */
using System.Reflection;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.HexIsland;
using Game.Migrations;
using Game.Migrations.PostInit;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Versions;
using Tests.Analytics;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Saves;

public sealed class MigrationTests
{
    readonly PlayerSaveData save = new() { version = AppVersion.Text, playerData = new([new(1, 1, 1, 0)], new FixedClock()) };

    /// <summary>
    /// The hero's ability has 3 upgrades, but the save holds 5, and 1 more for an ability that is
    /// gone. So 2 + 1 = 3 scrolls are paid back, by a message in the player's inbox.
    /// </summary>
    [Fact]
    public void Upgrades_that_an_ability_no_longer_has_are_paid_back()
    {
        CharacterBaseData hero = new()
        {
            id = 5,
            CharClass = "Knight",
            charValue = ObjectRarity.Common,
            AutomationSchemaData = new(),
            characterTraits = [],
            characterAbilities = [new() { Id = "strike", Upgrades = [.. Enumerable.Repeat(new AbilityUpgradeData(default, 0, 1), 3)] }],
        };
        using var content = DataLoader.Replace(new GameStaticDataContainer { CharactersBaseData = new([hero]) });
        // The old dictionary is filled here, while the result is read from the list
        // AbilityUpgrades, so the move between the two is tested as well.
        save.playerData.characters = [new(5, 1, 1, 0) { abilityUpgrades = new() { ["strike"] = 5, ["forgotten"] = 1 } }];
        save.playerData.DailyDiamondsData.mineLevel = 7;
        save.playerData.characters[0].equippedArtifacts!.Add(404);
        Assert.True(save.PerformDataMigrationsIfNeeded());
        var fixedUpgrades = save.playerData.characters[0];
        Assert.Equal([new("strike", 3)], fixedUpgrades.AbilityUpgrades);
        Assert.Empty(fixedUpgrades.equippedArtifacts!);
        Assert.Equal(3, save.playerData.DailyDiamondsData.mineLevel);
        var refund = Assert.Single(Assert.Single(save.playerData.msgCache).rewards!);
        Assert.Equal((RewardType.item, ConsumableItemSystem.SkillScrollRarityToItemId(ObjectRarity.Rare), 3), (refund.rewardType, refund.itemId, refund.amount));
        // The second run must not pay again: the inbox still holds a single message.
        Assert.True(save.PerformDataMigrationsIfNeeded());
        Assert.Single(save.playerData.msgCache);
    }

    [Fact]
    public void What_was_taken_in_a_land_stays_taken_when_the_land_is_renamed()
    {
        // One step before the rename, so that this migration is still due.
        save.playerData.latestMigration = MigrationId.ExploreZoneMapRenameMigration - 1;
        save.playerData.ExploreSaveData.GetOrCreateMapSaveData("CampaignExploreZone-E01(Clone)").GetOrCreateExploreObjectData("road-purse-1").isDestroyed = true;
        Assert.True(save.PerformDataMigrationsIfNeeded());
        // Single also proves that the entry with the old name is gone. A land that was created
        // anew would not have the purse marked as taken.
        var (name, land) = Assert.Single(save.playerData.ExploreSaveData.SaveDataPerMap);
        Assert.Equal(("CampaignExploreZone-E01-A(Clone)", true), (name, land.GetOrCreateExploreObjectData("road-purse-1").isDestroyed));
    }

    [Fact]
    public void A_migration_that_fails_changes_nothing_and_runs_again()
    {
        save.playerData.latestMigration = MigrationId.None;
        var runs = new List<MigrationId>();
        // The steps are passed in the wrong order, yet 4 has to run before 5. Step 4 succeeds and
        // is not repeated; step 5 fails in both runs.
        var runner = new MigrationRunner([], [new Step((MigrationId)5, runs, fails: true), new Step((MigrationId)4, runs)]);
        Assert.False(runner.Run(save));
        Assert.False(runner.Run(save));
        Assert.Equal("4, 5, 5", string.Join(", ", runs.Select(id => (int)id)));
        // Both steps add 1 to the gold before step 5 throws, so 1 shows that what the failed step
        // changed was undone.
        Assert.Equal((4, 1), ((int)save.playerData.latestMigration, save.playerData.gold));
    }

    [Fact]
    public void Repairs_that_need_the_player_run_once_for_each_build()
    {
        var player = new LocalPlayerProvider();
        var island = DispatchProxy.Create<IVazovidiManager, Island>();
        save.playerData.VazovidiManagerData.cycleEnd = new DateTime(2100, 1, 1).toRoundedTimestamp();
        player.Set(Owner.Of(save));
        player.TriggerReady();
        for (var start = 0; start < 3; start++)
        {
            // A new runner stands for a new start. The first one meets the exception, the second
            // one succeeds, and the third one finds nothing to do, which makes two visits.
            new PostInitMigrationsRunner(player, [], [new VerifyAndFixVazovidiCyclesData(player, island, new FixedClock { Now = new(2030, 1, 1) }, new HeardAnalytics())]).Initialize();
        }
        Assert.Equal((0, 2), (save.playerData.VazovidiManagerData.cycleEnd, ((Island)island).Visits));                 // the first attempt failed
    }

    [Fact]
    public void A_changed_table_makes_another_build()
    {
        var folder = Directory.CreateTempSubdirectory();
        var table = Path.Combine(folder.CreateSubdirectory("characters").FullName, "heroes.json");
        // The spread runs the writes and fingerprints at once and in order, before the folder is
        // deleted. The first two stamps come from a file that was rewritten with the same text, so
        // its write time must not count.
        string[] stamps = [.. new[] { "[1]", "[1]", "[1, 2]" }.Select(heroes =>
        {
            File.WriteAllText(table, heroes);
            return BuildFingerprint.Of(folder.FullName);
        })];
        folder.Delete(recursive: true);
        Assert.Equal(stamps[0], stamps[1]);
        Assert.NotEqual(stamps[1], stamps[2]);
    }

    /// An island whose cycle is over, as it reports when it is asked again.
    public class Island : DispatchProxy
    {
        public int Visits { get; private set; }

        /// <summary>
        /// Results are unboxed by the proxy, which needs the exact type, hence 3L. A method that
        /// returns a value type needs its own arm, since null can't be unboxed.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? args) => method!.Name switch
        {
            nameof(IVazovidiManager.CalculateCurrentCycleLifecycleData) => ++Visits == 1 ? throw new InvalidOperationException("no") : (default(DateTime), default(DateTime), 3L),
            nameof(IVazovidiManager.DailyCapForCurrency) => 0,
            _ => null,
        };
    }

    sealed class Step(MigrationId id, List<MigrationId> runs, bool fails = false) : IMigration
    {
        public MigrationId Id => id;
        public string IntroducedInVersion => "";

        public void Apply(PlayerSaveData saveData)
        {
            // Noted outside the save, so the list still shows a run whose changes were undone.
            runs.Add(id);
            saveData.playerData.gold++;
            if (fails) throw new InvalidOperationException("no");
        }
    }
}
