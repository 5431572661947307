using System.Collections.Immutable;
using Game.Battles.Atomics;
using Game.Characters;

namespace Game.Battles.States;

/// Who is in the battle, who lives, and whose turn it is. The lists never change: every change makes a new one, so whoever
/// walks a list may kill and summon meanwhile.
public interface IBattleState
{
    /// All living characters who take turns, friends first.
    ImmutableArray<ICharacter> ActingCharacters { get; }
    ImmutableArray<ICharacter> FriendlyActingCharacters { get; }
    ImmutableArray<ICharacter> EnemyActingCharacters { get; }
    ImmutableArray<ICharacter> FriendlyDeadCharacters { get; }
    ImmutableArray<ICharacter> EnemyDeadCharacters { get; }
    ICharacter? FriendlyDragon { get; }
    ICharacter? EnemyDragon { get; }

    /// All who were there when the team's turn began, and those who came since. The dead stay in the list.
    ImmutableArray<ICharacter> TurnSafeCharacters { get; }
    ImmutableArray<ICharacter> TurnSafeCharactersAndDragons { get; }

    /// The living and the dead ones that a character has summoned in this wave.
    ImmutableArray<Summon> SpawnedCharacters { get; }
    ImmutableArray<Summon> DeadSpawnedCharacters { get; }

    /// Counts all waves so far.
    bool HasAnySummonDied { get; }

    /// Characters whom a wave adds to a side.
    ImmutableArray<ICharacter> ExtraCharacters { get; }

    ICharacter? ActingCharacter { get; set; }
    GainTurnType ActingCharacterGainTurnType { get; set; }

    /// Those of the acting team who still have their turn.
    List<ICharacter> ActingTeamTurnCharacters { get; }
    HashSet<ICharacter> CharactersWhoLostTurnDueToCantAct { get; }

    /// Whether a character of the acting team may still walk; the others have no entry.
    Dictionary<ICharacter, bool> HasMovementPerCharacter { get; }

    bool IsEnemyTurn { get; set; }

    /// True for a battle that is fought without showing it.
    bool IsInstantBattle { get; set; }
    bool IsWaveBeingSetUp { get; set; }
    bool ShouldNotAwaitCharacterAnimations { get; set; }

    /// True if a tutorial's script wants the next blow to kill.
    bool IsGuaranteedKillAction { get; set; }

    int Wave { get; set; }
    int TotalWaves { get; set; }
    int TurnsTaken { get; }
    int EnemyTurnsTaken { get; }
    int TurnsTakenInWave { get; }
    int EnemyTurnsTakenInWave { get; }
    void ResetTurnsTaken();
    void ResetTurnTakenInWave();
    void IncrementTurnsTaken();

    ICharacter? BossCharacter { get; }
    int TotalBossDamageInflicted { get; }
    bool DidKillBoss { get; }
    event Action<int>? OnBossDamageTaken;
    void HandleCharacterHealthChanged(ICharacter target, int delta);

    bool IsEnemy(ICharacter character);
    bool IsSameTeam(ICharacter a, ICharacter b);
    ImmutableArray<ICharacter> GetCharacterActingTeam(ICharacter character, bool isOppositeTeam);
    ImmutableArray<ICharacter> GetDeadCharacters(ICharacter character, bool isOppositeTeam);
    int CountDeadAlliesExcludingSpawned(ICharacter character);
    bool HasLivingSpawnedCharacters(ICharacter character);
    bool IsLastCharacterInGroup(ICharacter character);
    ICharacter? GetSpawnParent(ICharacter spawnee);
    bool IsExtraCharacter(ICharacter character);

    bool IsWaveOver();
    bool IsBattleOver();
    bool DidFriendlyTeamLose();
    bool DidEnemyTeamLose();

    /// Somebody died or came back.
    event Action<ICharacter>? OnCharacterLifeStateChanged;

    void SetFriendlyCharacters(IEnumerable<ICharacter> characters, ICharacter? dragon);
    void SetEnemyCharacters(IEnumerable<ICharacter> characters, ICharacter? dragon);
    void AddExtraCharacter(ICharacter extraCharacter, bool isEnemy);
    void RecalculateActingCharacters();
    void UpdateTurnSafeCharacters();

    void AddSpawnedCharacter(ICharacter actor, ICharacter spawnedCharacter);
    void ReviveCharacter(ICharacter actor, ICharacter reviveCharacter);
    void RemoveCharacterDueToDeath(ICharacter character);
    void ClearDeadSpawnedCharacters();
    void ClearDeadExtraCharacters();

    /// True if the character has gained anything by it.
    bool CharacterGainTurn(ICharacter character, bool gainActionOnly);

    /// Lets the player send this character away, as if it were a minion.
    void MarkCharacterAllowedForDeletionRegardlessOfType(ICharacter character);
    bool IsCharacterAllowedForDeletionRegardlessOfType(ICharacter character);
}
