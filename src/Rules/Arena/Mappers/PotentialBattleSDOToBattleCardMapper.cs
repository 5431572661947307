using Game.Characters;
using Game.Players;
using Infrastructure.Mapping;

namespace Game.Arena.Mappers;

/// Creates the card of an arena battle, which shows the opponent and his heroes, from a saved record. Works with the records of both arenas.
sealed class PotentialBattleSDOToBattleCardMapper(IModelMapper mapper, ArenaMode mode, TowersArenaWarMachineUtils warMachines)
    : AbstractMapper<PotentialBattleSDO, BattleCardModel>(mapper, allowNulls: false)
{
    public BattleCardModel Map(IArenaBattleRecord record) => Map(record, record.Defenders);

    /// Creates the card that shows an opponent in the arena's battle log, without his heroes' artifacts.
    public BattleCardModel MapForLog(IArenaBattleRecord record)
        => Map(record, record.Defenders.Select(hero => new CharacterData(hero) { equippedArtifacts = [] }));

    protected override BattleCardModel DoMapping(PotentialBattleSDO source) => Map((IArenaBattleRecord)source);

    BattleCardModel Map(IArenaBattleRecord record, IEnumerable<CharacterData> defenders)
    {
        var owner = new FakePlayer(record.characterGlobalStatuses);
        var heroes = mode.Cards.CreateDefenseParty(defenders, owner);
        return mode.Cards.Place(new()
        {
            id = record.battleId,
            serverId = record.serverId,
            playerName = record.enemyName,
            playerFirebaseId = record.playerFirebaseId,
            playerArenaPoints = record.attackerScore,
            playerTier = mode.Cards.TierOf(record.attackerScore),
            guildTag = record.guildTag,
            party = heroes.Count > 0 ? heroes : [mode.Cards.CreatePlaceholderHero((CharacterClasses)record.partyClass)],
            dragon = mode.Cards.Dragon(record.DefendingDragon, owner),
            power = record.power,
            characterGlobalStatuses = record.characterGlobalStatuses ?? [],
            selectedMapIndex = record.selectedMapIndex,
            battleResult = record.battleResult,
            attackStats = record.AttackStats,
            defenseStats = record.DefenseStats,
            endTime = ArenaBattleCardFactory.TimeOf(record.endTime),
            partyClass = (CharacterClasses)record.partyClass,
            towerLevel = record.towerLevel,
            warMachine = warMachines.TryCreateWarMachine(record.towerLevel),
        }, isSaved: true);
    }
}

sealed class PotentialBattleSDOToBattleLogMapper(IModelMapper mapper, ArenaMode mode)
    : AbstractMapper<PotentialBattleSDO, BattleLogModel>(mapper, allowNulls: false)
{
    public BattleLogModel Map(IArenaBattleRecord record) => new(record.battleId, mode.SavedCardMapper.MapForLog(record));

    protected override BattleLogModel DoMapping(PotentialBattleSDO source) => Map((IArenaBattleRecord)source);
}
