/*
 * Saves one opponent of a raids arena cycle, with both parties, the scores at stake and the state
 * of the battle. Of builds the record from a battle card, whose party becomes the defenders, and
 * SetAttackers adds the attacking party. Parties and scores can be null in the save; the ignored
 * properties turn that into empty sequences and default scores for their readers.
 */
using Game.Characters;
using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaPotentialBattleSDO : IArenaOpponentRecord
{
    [MemoryPackOrder(0)] public long battleId { get; set; }
    [MemoryPackOrder(1)] public long serverId { get; set; }
    [MemoryPackOrder(2)] public List<TowersArenaCharacterSDO>? party { get; set; }
    [MemoryPackOrder(3)] public TowersArenaCharacterSDO? dragon { get; set; }
    [MemoryPackOrder(4)] public TowersArenaCharacterSDO? attackingDragon { get; set; }
    [MemoryPackOrder(5)] public List<TowersArenaCharacterSDO>? attackingParty { get; set; }
    [MemoryPackOrder(6)] public int attackingPartyPower { get; set; }
    [MemoryPackOrder(7)] public string? enemyName { get; set; }
    [MemoryPackOrder(8)] public BattleResult battleResult { get; set; }
    [MemoryPackOrder(9)] public TowersArenaScoresSDO? attackStats { get; set; }
    [MemoryPackOrder(10)] public TowersArenaScoresSDO? defenseStats { get; set; }
    /// <summary>
    /// 0 stands for a card without an end time, since Of doesn't convert a default DateTime.
    /// </summary>
    [MemoryPackOrder(11)] public long endTime { get; set; }
    [MemoryPackOrder(12)] public int attackerScore { get; set; }
    [MemoryPackOrder(13)] public TierType attackerTier { get; set; }
    [MemoryPackOrder(14)] public bool requiresReporting { get; set; }
    [MemoryPackOrder(15)] public int reportAttempts { get; set; }
    [MemoryPackOrder(16)] public int power { get; set; }
    [MemoryPackOrder(17)] public string? playerFirebaseId { get; set; }
    [MemoryPackOrder(18)] public int selectedMapIndex { get; set; } = -1;
    [MemoryPackOrder(19)] public List<PotentialStatus>? characterGlobalStatuses { get; set; }
    [MemoryPackOrder(20)] public int partyClass { get; set; }
    [MemoryPackOrder(21)] public int towerLevel { get; set; }
    [MemoryPackOrder(22)] public string? guildTag { get; set; }

    [MemoryPackIgnore] public ScoreStats AttackStats => attackStats?.ToStats() ?? default;
    [MemoryPackIgnore] public ScoreStats DefenseStats => defenseStats?.ToStats() ?? default;
    /// <summary>
    /// Yields the saved CharacterData objects themselves, so changing them changes the save, as
    /// UnusedEnemyArtifactCleaner does with equipped artifacts. The query runs again at each
    /// enumeration and leaves out heroes without data.
    /// </summary>
    [MemoryPackIgnore] public IEnumerable<CharacterData> Defenders => (party ?? []).Select(hero => hero.characterData).OfType<CharacterData>();
    [MemoryPackIgnore] public CharacterData? DefendingDragon => dragon?.characterData;
    /// <summary>
    /// Unlike Defenders, this builds a new list at each read, so keep the result when going through
    /// it by index.
    /// </summary>
    [MemoryPackIgnore] public IReadOnlyList<CharacterData> Attackers => [.. (attackingParty ?? []).Select(hero => hero.characterData).OfType<CharacterData>()];
    [MemoryPackIgnore] public CharacterData? AttackingDragon => attackingDragon?.characterData;

    /// <summary>
    /// The heroes are shared with the card through Sharing, so later changes to their data reach
    /// the save. A dragon whose BaseId isn't above 0 is stored as null. The attackers, their power,
    /// attackerTier and the reporting fields aren't taken from the card and keep their defaults
    /// until set.
    /// </summary>
    public static TowersArenaPotentialBattleSDO Of(BattleCardModel card) => new()
    {
        battleId = card.id,
        serverId = card.serverId,
        party = [.. card.party.Select(TowersArenaCharacterSDO.Sharing)],
        dragon = card.dragon is { BaseId: > 0 } dragon ? TowersArenaCharacterSDO.Sharing(dragon) : null,
        enemyName = card.playerName,
        battleResult = card.battleResult,
        attackStats = TowersArenaScoresSDO.Of(card.attackStats),
        defenseStats = TowersArenaScoresSDO.Of(card.defenseStats),
        endTime = card.endTime == default ? 0 : card.endTime.toTimestamp(),
        attackerScore = card.playerArenaPoints,
        power = card.power,
        playerFirebaseId = card.playerFirebaseId,
        selectedMapIndex = card.selectedMapIndex,
        characterGlobalStatuses = [.. card.characterGlobalStatuses],
        partyClass = (int)card.partyClass,
        towerLevel = card.towerLevel,
        guildTag = card.guildTag,
    };

    /// <summary>
    /// Replaces earlier attackers as a whole: without a dragon, a previous one is cleared. It
    /// doesn't touch attackingPartyPower, which has to be set separately.
    /// </summary>
    public void SetAttackers(IEnumerable<ICharacter> party, ICharacter? dragon)
    {
        attackingParty = [.. party.Select(TowersArenaCharacterSDO.Sharing)];
        attackingDragon = dragon == null ? null : TowersArenaCharacterSDO.Sharing(dragon);
    }
}
