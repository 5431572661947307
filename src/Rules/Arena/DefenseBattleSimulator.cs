/*
 * Replays an attack on a stored defense and tells whether the defenders held. IsWonByDefenders
 * reads both parties from JSON, gives the artifacts of both to one fake owner, builds the
 * defenders' stage from a battle card, and runs the battle engine to its end. The request's seed
 * drives the random numbers of both setup and battle. IsFree tells whether the player has no
 * battle in progress; IsWonByDefenders doesn't check this itself, so callers ask first.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Statuses;
using Game.Cloud;
using Game.Players;
using Game.Players.Statuses;
using Game.StaticData;
using Infrastructure.Chance;
using Infrastructure.Cloud;
using Infrastructure.Wiring;

namespace Game.Arena;

/// Simulates attacks on a stored defense. Each side is a separate fake player with its own artifacts, so that saves, missions and random numbers of the game
/// aren't affected.
sealed class DefenseBattleSimulator(
    Container services, MainArenaRules arena, TowersArenaRules raids, ICharacterFactory characters, IPlayerFactory players,
    TowersArenaWarMachineUtils warMachines, IGameStaticDataContainer content, SeasonalArenaStatusesDataObject seasonalStatuses,
    IReadOnlyList<IStartingStatusSource> startingStatuses)
    : IDefenseBattleSimulator
{
    /// <summary>
    /// Also true if there is no orchestrator or no battle, since null differs from InProgress.
    /// </summary>
    public bool IsFree => services.TryGet<IBattleOrchestrator>()?.currBattleInfo?.status != BattleStatus.InProgress;

    public bool IsWonByDefenders(BattleSimulationRequest battle)
    {
        // Draws from GameRandom, such as that of the map below, use the battle's seed until this
        // method ends, even if it ends with an exception.
        using var randomScope = GameRandom.ScopedOverride(battle.Seed);
        ArenaRules rules = battle.ClassId == null ? arena : raids;
        var (attackers, defenders) = (Read(battle.Attackers), Read(battle.Defenders));
        // both sides' artifacts, since a hero revived by the other side keeps his own
        var owner = WithArtifacts(new FakePlayer(), [.. Renumber(attackers), .. defenders.artifacts ?? []]);

        var attackingTier = rules.Tiers.GetCurrentTierForScore(battle.AttackerScore)!.Type;
        var tier = rules.Tiers.GetCurrentTierForScore(battle.DefenderScore)!.Type;
        var card = new BattleCardModel
        {
            party = CreateHeroes(defenders, owner),
            playerTier = tier,
            partyClass = (CharacterClasses)(battle.ClassId ?? 0),
            warMachine = warMachines.TryCreateWarMachine(battle.TowerLevel),
        };
        // The limit of at least 1 gives index 0 if there are no maps to choose from.
        var stage = rules.CreateStage(card with { selectedMapIndex = GameRandom.Next(Math.Max(1, rules.MapsFor(card).Count)) }, characters);
        var waves = stage.EnemyWaves(default, characters, forDisplay: false);
        var info = new BattleInfo(Side(CreateHeroes(attackers, owner), attackers, attackingTier), Side(waves[0], defenders, tier))
        {
            StageData = stage,
            Seed = battle.Seed,
            IsQuickBattle = true,
            enemyCharactersPerWave = waves,
            enemyExtrasPerWave = stage.EnemyExtrasWaves(default, characters, forDisplay: false),
        };
        // Only the season recorded with the battle may count, so the registered seasonal source is
        // filtered out and replaced by one for that season.
        var utils = new BattleEngineUtils(info, content.BattleMaps[info.BattleMap!], new DefaultGameRandom(battle.Seed))
        {
            CharacterFactory = characters,
            StartingStatuses = [.. startingStatuses.Where(source => source is not SeasonalStartingStatusSource),
                new Season(seasonalStatuses, SeasonalArenaStatusConfigDTO.Of(battle.Season))],
        };
        BattleEngine.SimulateToEnd(utils);
        // Victory is the attackers' result, so each other outcome counts as a successful defense.
        return info.result != BattleInfoResult.Victory;

        // Turns a party into a complete player with the artifacts of both sides, his dragon if one
        // was sent, and two sources of global bonuses. The arena bonus follows the side's own
        // tier. Healing comes last, when all of this is in place.
        Player Side(IEnumerable<ICharacter> party, TowersArenaCharacterPartyDto sent, TierType ownTier)
        {
            var player = WithArtifacts(players.Create(party, 0, null), owner.data.artifacts.Values);
            player.Dragon = sent.dragon?.extendedCharacter is { baseId: > 0 } dragon ? characters.CreateCharacter(dragon, player) : null;
            player.AddExternalStatusProvider(GlobalStatusType.PillarsOfPower, new ListStatusesProvider(sent.globalStatuses));
            player.AddExternalStatusProvider(GlobalStatusType.RuzOri, new ListStatusesProvider(RuzOriStatusesProvider.CalculateStatuses(rules.Tiers, ownTier)));
            player.HealParty();
            return player;
        }
    }

    static TowersArenaCharacterPartyDto Read(string party) => BackendJsonSerializer.Read<TowersArenaCharacterPartyDto>(party, isAdvanced: true)!;

    /// Gives the attackers' artifacts negative ids, to avoid conflicts with those of the defenders.
    static IEnumerable<ArtifactInstanceData> Renumber(TowersArenaCharacterPartyDto party)
    {
        // The heroes' references and the artifacts themselves must change sign together, or the
        // heroes would no longer find their gear. Both change in place, before CreateHeroes reads
        // the attackers.
        foreach (var hero in party.characters!)
            hero.extendedCharacter!.equippedArtifacts = hero.extendedCharacter.equippedArtifacts?.ConvertAll(serialId => -serialId);
        foreach (var artifact in party.artifacts ?? []) artifact.serialId = -artifact.serialId;
        return party.artifacts ?? [];
    }

    static T WithArtifacts<T>(T player, IEnumerable<ArtifactInstanceData> gear) where T : IPlayer
    {
        // An artifact whose id is already present replaces the earlier one, so ids have to differ
        // between the two sides.
        foreach (var artifact in gear) player.data.artifacts[artifact.serialId] = artifact;
        return player;
    }

    IReadOnlyList<ICharacter> CreateHeroes(TowersArenaCharacterPartyDto party, IPlayer owner)
    {
        // ToList creates each hero once. A lazy query would create new heroes at each pass,
        // without the positions set below.
        var heroes = party.characters!.Select(hero => characters.CreateCharacter(hero.extendedCharacter!, owner)).OrderBy(hero => hero.Position).ToList();
        // Closes gaps: positions 1, 4 and 5 become 0, 1 and 2.
        foreach (var (index, hero) in heroes.Index()) hero.Position = index;
        return heroes;
    }

    /// The seasonal bonuses at the time of the attack, which may have changed since.
    sealed class Season(SeasonalArenaStatusesDataObject statuses, SeasonalArenaStatusConfigDTO season) : IStartingStatusSource
    {
        public bool AppliesOnRevival => true;

        public IEnumerable<CharacterStatusBaseData> GetStatuses(ICharacter character, BattleInfo battleInfo)
            => statuses.Find(season, character).Status is { } status ? [status] : [];
    }
}
