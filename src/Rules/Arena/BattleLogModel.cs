namespace Game.Arena;

/// A battle in the arena's log: an attack by the player or on him.
public sealed record BattleLogModel(long id, BattleCardModel originBattle)
{
    public const long INVALID_ID = -1;
}
