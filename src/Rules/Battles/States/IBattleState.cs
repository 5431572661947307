using System.Collections.Immutable;
using Game.Battles.Atomics;
using Game.Characters;

namespace Game.Battles.States;

/// The characters in the battle, and whose turn it is. The lists are immutable and replaced with each change, so they can be enumerated while characters die
/// or join.
public interface IBattleState
{
    /// All living characters that take turns, the player's first.
    ImmutableArray<ICharacter> ActingCharacters { get; }
    ImmutableArray<ICharacter> FriendlyActingCharacters { get; }
    ImmutableArray<ICharacter> EnemyActingCharacters { get; }
    ImmutableArray<ICharacter> FriendlyDeadCharacters { get; }
    ImmutableArray<ICharacter> EnemyDeadCharacters { get; }
    ICharacter? FriendlyDragon { get; }
    ICharacter? EnemyDragon { get; }

    /// All characters who were alive at the start of the team's turn or have joined since then, even if they have died meanwhile.
    ImmutableArray<ICharacter> TurnSafeCharacters { get; }
    ImmutableArray<ICharacter> TurnSafeCharactersAndDragons { get; }

    /// All characters summoned in this wave, living and dead, with their summoners.
    ImmutableArray<Summon> SpawnedCharacters { get; }
    ImmutableArray<Summon> DeadSpawnedCharacters { get; }

    /// True if a character that either side has summoned during the battle has died, in any wave so far.
    bool HasAnySummonDied { get; }

    /// Characters that fight in the current wave in addition to the two parties, such as the war machine of a tower.
    ImmutableArray<ICharacter> ExtraCharacters { get; }

    ICharacter? ActingCharacter { get; set; }
    GainTurnType ActingCharacterGainTurnType { get; set; }

    /// Characters of the active team that can still act.
    List<ICharacter> ActingTeamTurnCharacters { get; }
    HashSet<ICharacter> CharactersWhoLostTurnDueToCantAct { get; }

    /// Whether a character of the active team can still move. Others have no entry.
    Dictionary<ICharacter, bool> HasMovementPerCharacter { get; }

    bool IsEnemyTurn { get; set; }

    /// True if the battle is simulated without being shown.
    bool IsInstantBattle { get; set; }
    bool IsWaveBeingSetUp { get; set; }
    bool ShouldNotAwaitCharacterAnimations { get; set; }

    /// True if a tutorial requires the next attack to kill.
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

    /// Raised when a character has died or was revived.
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

    /// Gives a character another turn, or with `gainActionOnly` only another action without movement. False if that changed nothing.
    bool CharacterGainTurn(ICharacter character, bool gainActionOnly);

    /// Lets the player remove this summoned character from the battle. Otherwise, he can only remove minions and objects.
    void MarkCharacterAllowedForDeletionRegardlessOfType(ICharacter character);
    bool IsCharacterAllowedForDeletionRegardlessOfType(ICharacter character);
}
