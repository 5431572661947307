/*
 * Keeps an arena opponent and the player's battle against him in a form that MemoryPack can save.
 * Of fills the opponent's side from a card, and SetAttackers adds the player's side later. The
 * ignored properties turn the nullable saved members into values that callers can use without null
 * checks for lists and scores. The order numbers identify the members in existing saves, so a new
 * member needs a new number and an old number must keep its meaning.
 */
using Game.Characters;
using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Arena;

/// An opponent in the arena, and the player's battle against him.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PotentialBattleSDO : IArenaOpponentRecord
{
    [MemoryPackOrder(0)] public long battleId { get; set; }
    [MemoryPackOrder(1)] public List<RuzOriCharacterSDO>? party { get; set; }
    [MemoryPackOrder(2)] public string? enemyName { get; set; }
    [MemoryPackOrder(3)] public BattleResult battleResult { get; set; }
    [MemoryPackOrder(4)] public ScoresSDO? attackStats { get; set; }
    [MemoryPackOrder(5)] public long endTime { get; set; }
    [MemoryPackOrder(6)] public int attackerScore { get; set; }
    [MemoryPackOrder(7)] public long serverId { get; set; }
    [MemoryPackOrder(8)] public ScoresSDO? defenseStats { get; set; }
    [MemoryPackOrder(9)] public bool requiresReporting { get; set; }
    [MemoryPackOrder(10)] public List<RuzOriCharacterSDO>? attackingParty { get; set; }
    [MemoryPackOrder(11)] public int attackingPartyPower { get; set; }
    [MemoryPackOrder(12)] public int reportAttempts { get; set; }
    [MemoryPackOrder(13)] public int power { get; set; }
    [MemoryPackOrder(14)] public string? playerFirebaseId { get; set; }
    /// <summary>
    /// The initial -1 differs from index 0, which is what an unset int would otherwise hold.
    /// </summary>
    [MemoryPackOrder(15)] public int selectedMapIndex { get; set; } = -1;
    [MemoryPackOrder(16)] public RuzOriCharacterSDO? dragon { get; set; }
    [MemoryPackOrder(17)] public RuzOriCharacterSDO? attackingDragon { get; set; }
    [MemoryPackOrder(18)] public List<PotentialStatus>? characterGlobalStatuses { get; set; }
    [MemoryPackOrder(19)] public TierType attackerTier { get; set; }
    [MemoryPackOrder(20)] public string? guildTag { get; set; }

    /// <summary>
    /// Without saved scores this is a default ScoreStats, so a win and a loss both count as 0.
    /// </summary>
    [MemoryPackIgnore] public ScoreStats AttackStats => attackStats?.ToStats() ?? default;
    [MemoryPackIgnore] public ScoreStats DefenseStats => defenseStats?.ToStats() ?? default;
    [MemoryPackIgnore] public int partyClass => 0;
    [MemoryPackIgnore] public int towerLevel => 0;
    /// <summary>
    /// OfType drops heroes whose characterData is null, so the result can be shorter than the
    /// party.
    /// </summary>
    [MemoryPackIgnore] public IEnumerable<CharacterData> Defenders => (party ?? []).Select(hero => hero.characterData).OfType<CharacterData>();
    [MemoryPackIgnore] public CharacterData? DefendingDragon => dragon?.characterData;
    [MemoryPackIgnore] public IReadOnlyList<CharacterData> Attackers => [.. (attackingParty ?? []).Select(hero => hero.characterData).OfType<CharacterData>()];
    [MemoryPackIgnore] public CharacterData? AttackingDragon => attackingDragon?.characterData;

    /// <summary>
    /// The heroes share their data with the card's characters instead of copying it. A dragon whose
    /// BaseId is 0 or less becomes null, and an unset end time becomes 0. The attackers and the
    /// reporting members keep their defaults.
    /// </summary>
    public static PotentialBattleSDO Of(BattleCardModel card) => new()
    {
        battleId = card.id,
        serverId = card.serverId,
        party = [.. card.party.Select(RuzOriCharacterSDO.Sharing)],
        dragon = card.dragon is { BaseId: > 0 } dragon ? RuzOriCharacterSDO.Sharing(dragon) : null,
        enemyName = card.playerName,
        battleResult = card.battleResult,
        attackStats = ScoresSDO.Of(card.attackStats),
        defenseStats = ScoresSDO.Of(card.defenseStats),
        endTime = card.endTime == default ? 0 : card.endTime.toTimestamp(),
        attackerScore = card.playerArenaPoints,
        attackerTier = card.playerTier,
        power = card.power,
        playerFirebaseId = card.playerFirebaseId,
        selectedMapIndex = card.selectedMapIndex,
        characterGlobalStatuses = [.. card.characterGlobalStatuses],
        guildTag = card.guildTag,
    };

    /// <summary>
    /// Replaces earlier attackers. The records refer to the live character data, so later changes
    /// to those heroes show up here too.
    /// </summary>
    public void SetAttackers(IEnumerable<ICharacter> party, ICharacter? dragon)
    {
        attackingParty = [.. party.Select(RuzOriCharacterSDO.Sharing)];
        attackingDragon = dragon == null ? null : RuzOriCharacterSDO.Sharing(dragon);
    }
}
