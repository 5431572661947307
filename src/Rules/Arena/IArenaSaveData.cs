using Game.Characters;
using Game.Saves;

namespace Game.Arena;

/// What a save holds of one arena. Each has records of its own, and both are used alike.
public interface IArenaSaveData
{
    UncollectedRuzOriRewards? rewardsToCollect { get; set; }
    long lastManualRefreshTimestamp { get; set; }

    /// The least score of the tier that the player last reached: the next cycle begins there.
    int trophyCliff { get; set; }

    /// Keeps the score for places that can't ask the server.
    void RememberScore(int score) { }

    /// The cycle that was last announced.
    int LastEventId(PlayerData player);
    void SetLastEventId(PlayerData player, int eventId);

    /// A cycle that the server has ended, until its chest is ready.
    IEndedCycle? EndedCycle { get; }
    void ForgetEndedCycle();

    /// With the cycles' ids.
    IEnumerable<(int Id, IArenaCycleRecord Record)> Cycles { get; }
    IArenaCycleRecord? Cycle(int eventId);
    IArenaCycleRecord CreateCycle(int eventId, int trophies, CharacterClasses activeClass);
    bool RemoveCycle(int eventId);
}

public interface IEndedCycle
{
    long score { get; }
    int rank { get; }
    TierType tier { get; }
    int eventId { get; }
}

/// The player's part in a cycle.
public interface IArenaCycleRecord
{
    int trophies { get; set; }
    int victories { get; set; }
    int losses { get; set; }

    /// Only in the raids arena.
    int currentDayVictories { get; set; }

    /// In the order in which the opponents were offered.
    List<long> battleIds { get; }
    IEnumerable<IArenaBattleRecord> Battles { get; }
    IArenaBattleRecord? Battle(long battleId);
    void Add(BattleCardModel card);
    void Remove(long battleId);

    /// Begins the day's wins anew if this is another day. True if it was.
    bool SwitchToDay(int dayIndex);
}

/// An opponent and the attack on them. A battle that has begun is owed to the server until it has been reported.
public interface IArenaBattleRecord
{
    long battleId { get; }
    long serverId { get; }
    string? enemyName { get; }
    string? playerFirebaseId { get; }
    string? guildTag { get; }

    /// The opponent's score.
    int attackerScore { get; }
    int power { get; }
    int selectedMapIndex { get; }
    List<PotentialStatus>? characterGlobalStatuses { get; }

    /// Only in the raids arena.
    int partyClass { get; }
    int towerLevel { get; }

    ScoreStats AttackStats { get; }
    ScoreStats DefenseStats { get; }

    /// Their gear lies among the enemies' artifacts.
    IEnumerable<CharacterData> Defenders { get; }
    CharacterData? DefendingDragon { get; }

    BattleResult battleResult { get; set; }
    long endTime { get; set; }
    bool requiresReporting { get; set; }
    int reportAttempts { get; set; }

    /// As they were when the battle began.
    int attackingPartyPower { get; set; }
    IReadOnlyList<CharacterData> Attackers { get; }
    CharacterData? AttackingDragon { get; }
    void SetAttackers(IEnumerable<ICharacter> party, ICharacter? dragon);
}
