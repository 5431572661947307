namespace Game.Arena;

/// An attack of the player's, or one on the player.
public sealed record BattleLogModel(long id, BattleCardModel originBattle)
{
    public const long INVALID_ID = -1;
}
