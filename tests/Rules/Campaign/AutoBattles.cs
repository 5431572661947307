/*
 * Fights a battle to its end in code and sums it up as an Outcome. Fight musters the heroes,
 * builds a BattleInfo and an engine with the caller's seed, and lets `play` or the engine's own
 * simulation finish it. Heroes without an outfit come from the plain Factory, and those with one
 * are dressed through the shared home, which then also supplies the starting statuses. Armed
 * prepares enemies for a fight from a table of gear that is filled once, and LevelForStrength
 * musters heroes in the same way as Fight to compare their power.
 */
using Game.Arena;
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Flow;
using Game.Battles.Saves;
using Game.Battles.States;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Chance;
using Tests.Artifacts;
using Tests.Players;
using Tests.Years;

namespace Tests.Campaign;

/// Simulates battles on stages with heroes who have no player, on auto or with other controls.
public static class AutoBattles
{
    public static readonly CharacterFactory Factory = new(CharacterDependencies.None);

    /// A home whose services know the effects of artifacts.
    static readonly Lazy<Household> home = new(() => new(new(), content: DataLoader.gamesStaticData));
    /// <summary>
    /// Built from the home at first use. Lazy lets one thread fill it while others wait, and
    /// afterwards it is only read.
    /// </summary>
    static readonly Lazy<ILookup<(SagaDifficulty, CharacterRole), int>> enemyGear = new(MakeEnemyGear);

    public static Outcome Fight(IEnumerable<CharacterData> heroes, CampaignStageData stage, StageEnemyDefinitions enemies, int seed, Outfit? outfit = null,
        IEnumerable<PotentialStatus>? glory = null, Action<BattleEngineUtils>? play = null) => Fight(heroes, stage.BattleMapTemplateRef, enemies.ToWaves(Factory), seed, outfit, glory: glory, play: play);

    /// `enemies` are those at the beginning, and `summons` those from a portal. `glory` are the player's bonuses for heroes who wear an outfit.
    public static Outcome Fight(
        IEnumerable<CharacterData> heroes, string map, IReadOnlyList<IReadOnlyList<ICharacter>> enemies, int seed, Outfit? outfit = null, IReadOnlyList<PortalSpawnInfo>? summons = null,
        BaseBattleStageData? stage = null, IEnumerable<PotentialStatus>? glory = null, Action<BattleEngineUtils>? play = null)
    {
        // Made into an array at once, because a lazy query would create other heroes for the sum
        // of power below than those who fought.
        ICharacter[] party = [.. heroes.Select(hero => Muster(hero, outfit, glory))];
        var info = new BattleInfo(party, enemies) { IsQuickBattle = true, PortalSpawns = summons ?? [], StageData = stage };
        var battle = new BattleEngineUtils(info, DataLoader.gamesStaticData.BattleMaps[map], new DefaultGameRandom(seed))
        {
            StartingStatuses = outfit == null ? [] : home.Value.Get<IReadOnlyList<IStartingStatusSource>>(),
        };
        (play ?? BattleEngine.SimulateToEnd)(battle);
        // A retreat, an error or a battle that `play` left unfinished is no outcome to count. The
        // message holds the map and seed with which to repeat it.
        if (info.result is not (BattleInfoResult.Victory or BattleInfoResult.Defeat)) throw new InvalidOperationException($"{map}, seed {seed}: {info.result}");
        // Survival goes by the list of losses, not by the health that heroes have afterwards.
        return new(info.result == BattleInfoResult.Victory, info.localPlayerLosses.Count == 0, battle.BattleState.TurnsTaken, battle.BattleState.TotalBossDamageInflicted, party.Sum(hero => hero.Power));
    }

    public static void PlayByHand(BattleEngineUtils battle) => HandPlay.PlayOut(battle, save => home.Value.Create<BattleRestorer>().Restore(save));

    /// Gives the enemies the artifacts recommended for their roles, as on Mystery Island.
    public static IReadOnlyList<IReadOnlyList<ICharacter>> Armed(Func<ICharacterFactory, IReadOnlyList<IReadOnlyList<ICharacter>>> make, SagaDifficulty difficulty)
    {
        // The waves come from the home's factory and not from the plain one, as artifacts would
        // otherwise have no services that know their effects.
        var (gear, waves) = (enemyGear.Value, make(home.Value.Get<ICharacterFactory>()));
        // Bosses get no gear. A lookup returns an empty sequence for a missing key, so a role
        // without recommendations adds nothing and does not throw.
        foreach (var enemy in waves.SelectMany(wave => wave).Where(enemy => enemy.Type != CharacterTypes.CharacterTypeBoss))
        {
            (enemy.Data.equippedArtifacts ??= []).AddRange(gear[(difficulty, enemy.Role)]);
            // If the gear has raised the maximum, the enemy would begin wounded without this.
            enemy.CurrHealth = enemy.MaxHealth;
        }
        return waves;
    }

    /// Creates all of them at once, since battles run in parallel.
    static ILookup<(SagaDifficulty, CharacterRole), int> MakeEnemyGear()
    {
        var (characters, gear) = (home.Value.Get<ICharacterFactory>(), home.Value.Get<IPveRecommendedArtifactsManager>());
        return SagaDifficultyExtensions.VazovidiDifficulties.SelectMany(difficulty =>
        {
            // One model for each role is enough, since the key holds only difficulty and role.
            // They are created anew for each difficulty, so that none still wears the gear of the
            // one before.
            ICharacter[] models = [.. DataLoader.Rows<CharacterBaseData>().Values.Where(one => one.type == CharacterTypes.CharacterTypeHero)
                .DistinctBy(one => one.Role).Select(one => characters.CreateWithBaseInitials(one.id, null))];
            gear.AddRecommendedArtifactsToEnemies(models, difficulty);
            return models.SelectMany(model => model.EquippedArtifacts.Select(piece => (Key: (difficulty, model.Role), piece)));
        }).ToLookup(piece => piece.Key, piece => piece.piece);
    }

    /// The lowest level at which a party has this multiple of its power.
    public static int LevelForStrength(double times, int level, Func<int, IEnumerable<CharacterData>> partyAt, Outfit? outfit)
    {
        // If the party has a power of 1000 at level 10 and `times` is 1.5, the level rises from 10
        // until the power is at least 1500. A multiple of 1 or less returns `level` itself. The
        // power must keep growing with the level, or the loop does not end.
        var (wanted, grown) = (times * Power(level), level);
        while (Power(grown) < wanted) grown++;
        return grown;

        int Power(int at) => partyAt(at).Sum(hero => Muster(hero, outfit, glory: null).Power);
    }

    /// <summary>
    /// Both ways start from a new CharacterData, so the character is not built on the caller's own
    /// object. Without an outfit the hero has no owner, and `glory` is ignored.
    /// </summary>
    static ICharacter Muster(CharacterData hero, Outfit? outfit, IEnumerable<PotentialStatus>? glory) =>
        outfit == null ? Factory.CreateCharacter(new CharacterData(hero), null) : Dress(new(hero), outfit, glory);

    static ICharacter Dress(CharacterData hero, Outfit outfit, IEnumerable<PotentialStatus>? glory)
    {
        var owner = new FakePlayer(glory);
        var character = home.Value.Get<ICharacterFactory>().CreateCharacter(hero, owner);
        outfit.PutOn(character, owner);
        // Has to follow the outfit: if that raises the maximum from 1000 to 1200, the hero would
        // otherwise enter with 1000.
        character.CurrHealth = character.MaxHealth;
        return character;
    }

    public readonly record struct Outcome(bool IsWon, bool DidAllSurvive, int Turns, int BossDamage, int Power)
    {
        public bool IsFlawless => IsWon && DidAllSurvive;
    }
}
