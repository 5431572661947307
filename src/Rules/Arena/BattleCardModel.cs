using Game.Characters;

namespace Game.Arena;

/// An opponent that can be attacked, or a past battle, in both arenas. Results are from the player's point of view.
public sealed record BattleCardModel
{
    public long id { get; init; }

    /// The server's id of the battle. 0 for bots, which the game creates itself.
    public long serverId { get; init; }
    public string? playerName { get; init; }
    public string? playerFirebaseId { get; init; }
    public int playerArenaPoints { get; init; }
    public TierType playerTier { get; init; }
    public string? guildTag { get; init; }

    /// The opponent's party, ordered by position.
    public IReadOnlyList<ICharacter> party { get; init; } = [];
    public ICharacter? dragon { get; init; }
    public int power { get; init; }

    /// True if the opponent has no defense party. The card then shows a placeholder hero.
    public bool isDefensePartyEmpty { get; init; }
    public IReadOnlyList<PotentialStatus> characterGlobalStatuses { get; init; } = [];

    public int selectedMapIndex { get; init; }
    public BattleResult battleResult { get; init; } = BattleResult.None;
    public ScoreStats attackStats { get; init; }
    public ScoreStats defenseStats { get; init; }
    public DateTime endTime { get; init; }
    public bool isAttack { get; init; } = true;

    /// The hero class of the opponent's tower. Only in the raids arena, like towerLevel and warMachine.
    public CharacterClasses partyClass { get; init; }
    public int towerLevel { get; init; }
    public ICharacter? warMachine { get; init; }

    public bool IsBot => serverId == Wording.GameConsts.RuzOri.BOT_BATTLE_SERVER_ID;

    /// Returns a copy of this arena battle's card with its result. `result` is given from the attacker's point of view, and is converted to the player's.
    public BattleCardModel After(BattleResult result, DateTime ended)
        => this with { battleResult = GetRelativeBattleResult(isAttack, result), endTime = ended };

    public static BattleResult GetRelativeBattleResult(bool isAttack, BattleResult originalResult) => originalResult switch
    {
        BattleResult.None => BattleResult.None,
        BattleResult.Win => isAttack ? BattleResult.Win : BattleResult.Lose,
        BattleResult.Lose => isAttack ? BattleResult.Lose : BattleResult.Win,
        _ => throw new ArgumentOutOfRangeException(nameof(originalResult), originalResult, null),
    };

    /// Compares only the battle and its result, not the data of the opponent.
    public bool Equals(BattleCardModel? other) =>
        other != null && (id, battleResult, endTime, selectedMapIndex, isAttack, partyClass)
            == (other.id, other.battleResult, other.endTime, other.selectedMapIndex, other.isAttack, other.partyClass);

    public override int GetHashCode() => HashCode.Combine(id, battleResult, endTime, isAttack);
}
