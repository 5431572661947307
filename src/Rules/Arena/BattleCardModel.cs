using Game.Characters;

namespace Game.Arena;

/// Somebody who can be attacked, or a battle that has been: both arenas show the same cards. All is told from the player's side.
public sealed record BattleCardModel
{
    public long id { get; init; }

    /// The server's name for the battle. Bots, whom the game makes up itself, have none.
    public long serverId { get; init; }
    public string? playerName { get; init; }
    public string? playerFirebaseId { get; init; }
    public int playerArenaPoints { get; init; }
    public TierType playerTier { get; init; }
    public string? guildTag { get; init; }

    /// By their places.
    public IReadOnlyList<ICharacter> party { get; init; } = [];
    public ICharacter? dragon { get; init; }
    public int power { get; init; }

    /// True if the opponent has no defense. Then a hero stands in for the party.
    public bool isDefensePartyEmpty { get; init; }
    public IReadOnlyList<PotentialStatus> characterGlobalStatuses { get; init; } = [];

    public int selectedMapIndex { get; init; }
    public BattleResult battleResult { get; init; } = BattleResult.None;
    public ScoreStats attackStats { get; init; }
    public ScoreStats defenseStats { get; init; }
    public DateTime endTime { get; init; }
    public bool isAttack { get; init; } = true;

    /// Only in the raids arena: whose tower it is, and what stands behind the defenders.
    public CharacterClasses partyClass { get; init; }
    public int towerLevel { get; init; }
    public ICharacter? warMachine { get; init; }

    public bool IsBot => serverId == Wording.GameConsts.RuzOri.BOT_BATTLE_SERVER_ID;

    /// The result comes as the attacker saw it.
    public BattleCardModel After(BattleResult result, DateTime ended) => this with { battleResult = GetRelativeBattleResult(isAttack, result), endTime = ended };

    public static BattleResult GetRelativeBattleResult(bool isAttack, BattleResult originalResult) => originalResult switch
    {
        BattleResult.None => BattleResult.None,
        BattleResult.Win => isAttack ? BattleResult.Win : BattleResult.Lose,
        BattleResult.Lose => isAttack ? BattleResult.Lose : BattleResult.Win,
        _ => throw new ArgumentOutOfRangeException(nameof(originalResult), originalResult, null),
    };

    /// Compares only what a battle changes: two lists are the same if nothing has been fought in between.
    public bool Equals(BattleCardModel? other) =>
        other != null && (id, battleResult, endTime, selectedMapIndex, isAttack, partyClass)
            == (other.id, other.battleResult, other.endTime, other.selectedMapIndex, other.isAttack, other.partyClass);

    public override int GetHashCode() => HashCode.Combine(id, battleResult, endTime, isAttack);
}
