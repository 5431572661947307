/*
 * Dresses heroes and enemies in artifacts and checks what that does to stats, set counts, battle
 * statuses and player data. The tests share the way there: a hero is recruited in the household,
 * Wear creates, adds and equips pieces without stats of their own, and the difference that remains
 * comes from the sets. The battle test goes on to fight, save, restore and fight again. xUnit
 * creates a new instance for each test case, so no household carries over from one case to the
 * next.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Saves;
using Game.Battles.States;
using Game.Campaign;
using Game.Characters;
using Infrastructure.Chance;
using Tests.Battles;
using Tests.Players;
using Xunit;

namespace Tests.Artifacts;

/// The effects of worn artifacts at home, in the explanation of a stat, and in a battle.
public sealed class WornSetsTests : IDisposable
{
    readonly Household home = new(new(), content: RealContent.Tables);

    IPlayerArtifactsManager Artifacts => home.Get<IPlayerArtifactsManager>();

    public void Dispose() => home.Dispose();

    /// Two artifacts of Gravewarden give 50 % health.
    [Theory, InlineData(1, 0), InlineData(2, 1), InlineData(3, 1), InlineData(4, 2), InlineData(6, 3)]
    public void A_set_counts_for_each_time_that_it_is_complete(int pieces, int times)
    {
        var hero = home.Recruit(RealContent.IdOf("aldric"));
        // The health must be read before Wear changes it. Bonus returns a multiplier, so 1.5
        // becomes a factor of 0.5.
        var (health, factor) = (hero.MaxHealth, Bonus("Gravewarden") - 1);
        // The loop wears the right number of pieces only as long as Weapon has the value 0 and the
        // types follow one another without gaps.
        for (var type = ArtifactType.Weapon; (int)type < pieces; type++) Wear(hero, setId: 1, type);

        // Repeated bonuses are added, not multiplied: four pieces complete the set twice and give
        // 1 + 2 * 0.5 = 2 times the health, not 2.25 times.
        Assert.Equal(MathF.Round(health * (1 + times * factor)), hero.MaxHealth, 1f);
        Assert.Equal(hero.MaxHealth - health, hero.GetStatValuesBreakdown(CharacterStatType.MaxHealth)[StatFilter.Artifacts]);

        List<(int, int)> sets = [];
        ArtifactUtils.GetArtifactSets(hero, home.Get<IArtifactDataProvider>(), Artifacts, isForDisplay: true, sets);
        // A set that isn't complete is missing from the list instead of being listed with 0 times.
        Assert.Equal(times == 0 ? [] : [(1, times)], sets);
    }

    [Fact]
    public async Task A_set_acts_in_a_battle_once_for_each_time_and_its_stats_count_only_once()
    {
        var hero = home.Recruit(RealContent.IdOf("aldric"));
        for (var type = ArtifactType.Weapon; type <= ArtifactType.Gauntlets; type++) Wear(hero, setId: 6, type);
        for (var type = ArtifactType.Chestplate; type <= ArtifactType.Boots; type++) Wear(hero, setId: 1, type);
        // The battle gets copies, so the hero at home stays as it was and can be compared with the
        // fighter afterwards.
        var (fighter, foe) = (Copy(hero), Copy(home.Recruit(RealContent.IdOf("pip"))));
        var info = new BattleInfo([fighter], [[foe]]) { IsQuickBattle = true };
        var battle = new BattleEngineUtils(info, RealContent.Tables.BattleMaps["fort-valor"], new DefaultGameRandom(1))
        {
            CharacterFactory = home.Get<ICharacterFactory>(),
            StartingStatuses = home.Get<IReadOnlyList<IStartingStatusSource>>(),
        };
        using (var engine = new BattleEngine(battle, BattleControllers.BothAutomated(battle))) await engine.Run();

        Assert.Matches(@"1\. Sir Aldric\[p\] .*, Sets: .+, .+\)", battle.Log.GetLog());
        Assert.Contains("Status triggered: Waxen Wall", battle.Log.GetLog());
        // Sorting by name makes the check independent of the order in which the statuses were
        // applied.
        Assert.Equal(["Gravewarden", "Waxen Wall"], fighter.ContextData.CharacterStatuses.Where(status => status.BaseData.IsArtifactStatus).Select(status => status.DisplayName).Order());
        // The hero's health already includes the set bonus. If the battle status added it again,
        // the fighter would have more.
        Assert.Equal(hero.MaxHealth, fighter.MaxHealth);

        // The save goes through its text form, and the restored battle must produce the same log
        // line for line. This fails if the save loses anything that influences the course of the
        // battle.
        var again = home.Create<BattleRestorer>().Restore(BattleSave.Read(BattleSave.Of(battle).ToString()));
        Assert.Equal(battle.Log.GetLog(), KindCoverage.Fight(again));

        ICharacter Copy(ICharacter one) => home.Get<ICharacterFactory>().CreateCharacterFromExisting(one, home.Player, shouldCacheStats: true);
    }

    /// Equal enemies share their artifacts, and bosses have none.
    [Fact]
    public void Enemies_wear_what_suits_their_role_and_difficulty()
    {
        var (factory, dresser) = (home.Get<ICharacterFactory>(), home.Get<IPveRecommendedArtifactsManager>());
        // ToList is needed: without it, each enumeration would create new enemies, and the dressed
        // ones would be lost.
        var enemies = new[] { "rattler", "rattler", "ossuary" }.Select(name => factory.CreateWithBaseInitials(RealContent.IdOf(name), null)).ToList();
        var (before, saved) = (enemies[0].Power, home.Player.data.nextArtifactSerialId);
        dresser.AddRecommendedArtifactsToEnemies(enemies, SagaDifficulty.Hard);
        // The second call must change nothing, so the count below is still 6 for a rattler.
        dresser.AddRecommendedArtifactsToEnemies(enemies, SagaDifficulty.Hard);

        Assert.Equal((6, 0), (enemies[0].EquippedArtifacts.Count, enemies[2].EquippedArtifacts.Count));
        Assert.Equal(enemies[0].EquippedArtifacts, enemies[1].EquippedArtifacts);
        // Artifacts of enemies have negative ids in a range of their own. They don't use up the
        // player's serial numbers, which is checked below.
        Assert.All(enemies[0].EquippedArtifacts, id => Assert.Equal((true, 2), (id is < -10000 and > -20000, Artifacts.GetArtifact(id)!.rank)));
        Assert.True(enemies[0].Power > before);
        Assert.Equal(saved, home.Player.data.nextArtifactSerialId);

        dresser.ClearArtifactInstanceCache();
        Assert.Empty(home.Player.data.EnemyArtifacts);
    }

    static float Bonus(string set) => RealContent.Tables.ArtifactSets.First(row => row.Name == set).BonusStatus.Modifiers[0].Value;

    /// The artifact has no stats.
    void Wear(ICharacter hero, int setId, ArtifactType type)
    {
        var piece = Artifacts.CreateNewArtifact(setId, type, 1, 0);
        // The value is set to the neutral one for its operation, 1 for a factor and 0 otherwise,
        // so that only set bonuses change the hero's stats.
        piece.primaryModifier!.UpdateValue(piece.primaryModifier.OperationType == CharacterModifier.ModifyOperationType.Multiply ? 1 : 0);
        Artifacts.AddArtifactToPlayer(piece, new("Test"));
        Artifacts.EquipArtifact(hero, piece);
    }
}
