/*
 * Rebuilds opponent cards and log entries from saved records. The public methods and DoMapping all
 * lead to the private Map, which works on IArenaOpponentRecord and so serves either arena. For the
 * log, it receives copies of the heroes with an empty artifact list, which leaves the artifacts in
 * the saved record untouched.
 */
using Game.Characters;
using Game.Players;
using Infrastructure.Mapping;

namespace Game.Arena.Mappers;

/// Creates the card of an arena battle, which shows the opponent and his heroes, from a saved record. Works with the records of both arenas.
sealed class PotentialBattleSDOToBattleCardMapper(IModelMapper mapper, ArenaRules rules, TowersArenaWarMachineUtils warMachines)
    : AbstractMapper<PotentialBattleSDO, BattleCardModel>(mapper, allowNulls: false)
{
    public BattleCardModel Map(IArenaOpponentRecord record) => Map(record, record.Defenders);

    /// Creates the card that shows an opponent in the arena's battle log, without his heroes' artifacts.
    public BattleCardModel MapForLog(IArenaOpponentRecord record)
        => Map(record, record.Defenders.Select(hero => new CharacterData(hero) { equippedArtifacts = [] }));

    /// <summary>
    /// The cast leads to the overload for the interface, so a record that comes through the mapper
    /// base gives the same card as one passed directly.
    /// </summary>
    protected override BattleCardModel DoMapping(PotentialBattleSDO source) => Map((IArenaOpponentRecord)source);

    BattleCardModel Map(IArenaOpponentRecord record, IEnumerable<CharacterData> defenders)
    {
        // Heroes and dragon are created for this one owner, who carries the saved statuses.
        var owner = new FakePlayer(record.characterGlobalStatuses);
        var heroes = rules.Cards.CreateDefenseParty(defenders, owner);
        // Power is taken as saved: a record with 9000 gives a card with 9000, and nothing is added
        // for the war machine, unlike for a card from the server. The tier is worked out again
        // from the saved score, so it follows the current tier table. Neither isAttack nor
        // isDefensePartyEmpty is set here, even when a placeholder fills the party.
        return rules.Cards.Place(new()
        {
            id = record.battleId,
            serverId = record.serverId,
            playerName = record.enemyName,
            playerFirebaseId = record.playerFirebaseId,
            playerArenaPoints = record.attackerScore,
            playerTier = rules.Cards.TierOf(record.attackerScore),
            guildTag = record.guildTag,
            party = heroes.Count > 0 ? heroes : [rules.Cards.CreatePlaceholderHero((CharacterClasses)record.partyClass)],
            dragon = rules.Cards.Dragon(record.DefendingDragon, owner),
            power = record.power,
            characterGlobalStatuses = record.characterGlobalStatuses ?? [],
            selectedMapIndex = record.selectedMapIndex,
            battleResult = record.battleResult,
            attackStats = record.AttackStats,
            defenseStats = record.DefenseStats,
            endTime = ArenaBattleCardCompleter.TimeOf(record.endTime),
            partyClass = (CharacterClasses)record.partyClass,
            towerLevel = record.towerLevel,
            warMachine = warMachines.TryCreateWarMachine(record.towerLevel),
        }, isSaved: true);
    }
}

sealed class PotentialBattleSDOToBattleLogMapper(IModelMapper mapper, ArenaRules rules)
    : AbstractMapper<PotentialBattleSDO, BattleLogModel>(mapper, allowNulls: false)
{
    /// <summary>
    /// A saved battle has no separate log id, so its battleId identifies the entry.
    /// </summary>
    public BattleLogModel Map(IArenaOpponentRecord record) => new(record.battleId, rules.SavedCardMapper.MapForLog(record));

    protected override BattleLogModel DoMapping(PotentialBattleSDO source) => Map((IArenaOpponentRecord)source);
}
