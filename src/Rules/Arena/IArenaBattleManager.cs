using Game.Battles;

namespace Game.Arena;

/// An attack, from the card to the report. Who goes is chosen in between.
public interface IArenaBattleManager
{
    /// The order for a battle against this opponent, without a party yet.
    BattleInfo CreateBattle(BattleCardModel card);

    /// Pays the ticket and marks the battle as owed, in one save. False where the player can't pay.
    bool BeginBattle(BattleInfo battleInfo);

    /// Once the battle is over: reports it.
    Task<ArenaBattleOutcome> EndBattle(BattleInfo battleInfo, CancellationToken cancellationToken = default);
}

/// Card and score are those after the battle. A defeat counts at once; what the server didn't hear is sent later.
public sealed record ArenaBattleOutcome(BattleCardModel Card, BattleResult Result, int OldScore, int NewScore)
{
    public int ScoreDelta => NewScore - OldScore;

    /// 0, or why the battle doesn't count yet: one of the arena's codes.
    public int ErrorCode { get; init; }

    /// Null until the server has counted the battle.
    public ArenaBattlePayout? Payment { get; init; }
}
