using Game.Battles;

namespace Game.Arena;

/// Handles an attack in the arena, from choosing an opponent to reporting the result. The player chooses his party in between.
public interface IArenaBattleManager
{
    /// Creates the battle against this opponent, without the player's party.
    BattleInfo CreateBattle(BattleCardModel card);

    /// Takes the arena ticket that the battle costs, and marks the battle as not yet reported to the server, in one save. False if the player can't pay.
    bool BeginBattle(BattleInfo battleInfo);

    /// Reports a finished arena battle to the server, and returns the player's new score and the reward.
    Task<ArenaBattleOutcome> EndBattle(BattleInfo battleInfo, CancellationToken cancellationToken = default);
}

/// The result of an arena battle, with the updated data of the opponent and the player's score. A defeat counts immediately; an unanswered report is sent
/// again later.
public sealed record ArenaBattleOutcome(BattleCardModel Card, BattleResult Result, int OldScore, int NewScore)
{
    public int ScoreDelta => NewScore - OldScore;

    /// 0 if the server has counted the battle. Otherwise one of the arena's error codes, which tells why it hasn't.
    public int ErrorCode { get; init; }

    /// The reward for the battle. Null until the server has counted the battle.
    public GrantedArenaRewards? Payment { get; init; }
}
