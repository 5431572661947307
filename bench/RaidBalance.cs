/*
 * Simulates raids of chosen numbers, a hundred battles each, and prints the estimated power, the
 * real power of both sides and the number of victories. Fight prepares the tower and the raiders,
 * lets Defenders build a party for the power that remains, and runs the battle to its end. The
 * seed steers the raiders, the choice of defenders and the battle, so a seed stands for one
 * particular fight.
 */
using Game.Arena;
using Game.Arena.Bots;
using Game.Battles;
using Game.Battles.Flow;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Growth;
using Game.Empire;
using Game.Empire.Raids;
using Game.StaticData;
using Infrastructure.Chance;
using Tests;
using Tests.Campaign;
using Tests.Players;

/// Compares raids with their estimated power. The defence has the lowest tower that can fight them, and as many heroes of its class as there are attackers,
/// with the highest level that doesn't exceed the estimate.
static class RaidBalance
{
    const int Battles = 100;

    [Benchmark("raids", "compares the attackers' power with its estimate, and measures how often a defence of that strength wins")]
    public static void Print()
    {
        using var home = GrownPlayer.AtHome(day: 180);
        foreach (var number in new[] { 1, 5, 10, 15, 19, 22, 23, 28, 30, 35, 50, 61, 75, 100, 199 })
        {
            var raid = TowerAttackDefinition.Create(number, playerCurrentTowerLevel: 20, deps: null);
            var fought = Enumerable.Range(0, Battles).Select(seed => Fight(home, raid, seed)).ToList();
            Console.WriteLine($"raid {number,3}: estimate {raid.EstimateEnemyPower(),5}, raiders {fought.Average(one => one.Raiders),5:0}, "
                + $"defence {fought.Average(one => one.Defence),5:0}, won {fought.Count(one => one.IsWon)} of {Battles}");
        }
    }

    /// <summary>
    /// The household is shared by all fights, so the tower's level and the stored raiders are
    /// overwritten each time.
    /// </summary>
    static (int Raiders, int Defence, bool IsWon) Fight(Household home, TowerAttackDefinition raid, int seed)
    {
        // Covers random draws outside the engine, which gets its own generator with the same seed
        // below.
        using var randomScope = GameRandom.ScopedOverride(seed);
        var tower = home.Get<IEmpireManager>().Structures.OfType<TowerStructureManager>().First(one => one.StructureClass == raid.TargetTowerClass);
        // The level must be set before the war machine's power is read further down.
        home.Get<IEmpireManager>().GetStructureData(tower.Instance).level = raid.TowerLevelRequirement;
        var (_, raiders, _) = home.Get<IRuzOriBotsGenerator>().GenerateEnemyPartyByDaysPlayed(
            home.Get<TowerStructureDefinition>().BotsOfDay(raid.EffectiveDays), raid.EffectiveDays, raid.EnemyFaction, raid.PartySize);
        // CreateStage receives the tower and the raid but not the raiders, so they are put into
        // the state first.
        home.Player.data.EmpireData.TowerAttacks.State.activeEnemyParty = [.. raiders.Select(RuzOriCharacterSDO.Of)];
        var stage = home.Create<RaidBattleFactory>(home.BattleCreator()).CreateStage(tower, raid);
        // The war machine is part of the defence, so its power is taken off: with an estimate of
        // 5000 and a machine of 800, the heroes may have 4200.
        var party = Defenders(home.Get<ICharacterFactory>(), raid, power: raid.EstimateEnemyPower() - tower.WarMachinePower, seed);
        var (attack, defence) = (raiders.Sum(one => one.Power) + (stage.EnemyDragon?.Power ?? 0), party.Sum(one => one.Power) + tower.WarMachinePower);

        var info = home.BattleCreator()
            .CreateBattleInfo(new(stage, SagaDifficulty.Normal) { playerPartyOverride = party, enemyDragon = stage.EnemyDragon });
        info.IsQuickBattle = true;
        var battle = new BattleEngineUtils(info, DataLoader.gamesStaticData.BattleMaps[stage.BattleMapTemplateRef], new DefaultGameRandom(seed));
        BattleEngine.SimulateToEnd(battle);
        // The defenders are the player's party, so a victory means that the raid was repelled.
        return (attack, defence, info.result == BattleInfoResult.Victory);
    }

    static List<ICharacter> Defenders(ICharacterFactory characters, TowerAttackDefinition raid, int power, int seed)
    {
        var heroes = RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas
            .Where(known => known.type == CharacterTypes.CharacterTypeHero && known.classId == raid.TargetTowerClass).ToArray();
        // The seed varies the heroes from battle to battle but keeps them the same in another run.
        new Random(seed).Shuffle(heroes);
        // Climbs until the next level would exceed the power: if level 30 sums to 4150 and level
        // 31 to 4260, a limit of 4200 gives 30. Level 1 is the floor, even if it is already too
        // strong.
        var level = 1;
        while (level < CharacterGrowthTables.HIGHEST_HERO_LEVEL && Party(level + 1).Sum(hero => hero.Power) <= power) level++;
        return Party(level);

        // Creates new heroes on each call, so trying a level leaves no trace in the party
        // returned. The rank follows from the level. Positions count from 0, serial ids from 1.
        List<ICharacter> Party(int at) => [.. heroes.Take(raid.PartySize).Index().Select(one =>
        {
            var hero = characters.CreateCharacter(one.Item.id, at, player: null, CharacterGrowthTables.RankForLevel(at), ascensionLevel: 0, shouldCacheStats: true);
            (hero.Data.serialId, hero.Position) = (one.Index + 1, one.Index);
            return hero;
        })];
    }
}
