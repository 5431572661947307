using Game.Characters;
using Game.Saves;

namespace Game.Arena;

/// The saved data of one arena. Both arenas have their own records, which are used the same way.
public interface IArenaSaveData
{
    UncollectedRuzOriRewards? rewardsToCollect { get; set; }
    long lastManualRefreshTimestamp { get; set; }

    /// The lowest score of the last arena tier that the player reached. He begins the next weekly cycle with this score.
    int trophyCliff { get; set; }

    /// Saves the arena score, so that it is known without a request to the server. By default, nothing is saved.
    void RememberScore(int score) { }

    /// The id of the last arena cycle whose start was announced to the player.
    int LastEventId(PlayerData player);
    void SetLastEventId(PlayerData player, int eventId);

    /// The arena's last cycle, if the server has ended it and its chest hasn't been created yet. Otherwise null.
    IEndedCycle? EndedCycle { get; }
    void ForgetEndedCycle();

    /// All saved arena cycles with their ids.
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

/// The player's score, battles and opponents in one weekly cycle of an arena.
public interface IArenaCycleRecord
{
    int trophies { get; set; }
    int victories { get; set; }
    int losses { get; set; }

    /// The number of victories on the current day. Only counted in the raids arena, otherwise 0.
    int currentDayVictories { get; set; }

    /// The ids of the player's possible battles in the arena, one for each opponent, in the order in which they were offered.
    List<long> battleIds { get; }
    IEnumerable<IArenaOpponentRecord> Battles { get; }
    IArenaOpponentRecord? Battle(long battleId);
    void Add(BattleCardModel card);
    void Remove(long battleId);

    /// Resets the number of arena victories of the day if dayIndex is another day than before. True if it is.
    bool SwitchToDay(int dayIndex);
}

/// An opponent, and the player's attack on him. A battle that has begun must be reported to the server.
public interface IArenaOpponentRecord
{
    long battleId { get; }
    long serverId { get; }
    string? enemyName { get; }
    string? playerFirebaseId { get; }
    string? guildTag { get; }

    /// The score of the opponent, who despite the name is the one attacked.
    int attackerScore { get; }
    int power { get; }
    int selectedMapIndex { get; }
    List<PotentialStatus>? characterGlobalStatuses { get; }

    /// The hero class whose tower the player attacks. Only used in the raids arena.
    int partyClass { get; }
    int towerLevel { get; }

    ScoreStats AttackStats { get; }
    ScoreStats DefenseStats { get; }

    /// The opponent's heroes. Their artifacts are stored with those of enemies.
    IEnumerable<CharacterData> Defenders { get; }
    CharacterData? DefendingDragon { get; }

    BattleResult battleResult { get; set; }
    long endTime { get; set; }
    bool requiresReporting { get; set; }
    int reportAttempts { get; set; }

    /// The power of the player's party at the start of the battle.
    int attackingPartyPower { get; set; }
    IReadOnlyList<CharacterData> Attackers { get; }
    CharacterData? AttackingDragon { get; }
    void SetAttackers(IEnumerable<ICharacter> party, ICharacter? dragon);
}
