using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Characters;

/// What a character did and suffered in one wave of a battle. The lists are created on first use, since most stay empty.
public sealed class Statistics
{
    public readonly record struct Record(ICharacter Character, CharacterAbilityBase? Ability,
        float Delta, bool IsAdjacent, CharacterStatusBaseData? Status = null);

    public int Wave { get; init; }

    /// True if the character joined during the battle.
    public bool IsSpawnedCharacter { get; init; }

    public List<Record> DamageDealtRecords => field ??= [];
    public List<Record> HealthHealedRecords => field ??= [];
    public List<Record> HealthGivenRecords => field ??= [];
    public List<Record> EnemiesKilledRecords => field ??= [];
    public List<Record> AttackedAnEnemyRecords => field ??= [];
    public List<Record> SummonedMinionRecords => field ??= [];
    public List<Record> GaveExtraTurnRecords => field ??= [];
    public List<Record> AppliedStatusRecords => field ??= [];
    public List<Record> GainedShieldsRecords => field ??= [];
    public List<Record> DestroyedShieldsRecords => field ??= [];

    public float DamageDealt => DamageDealtRecords.Sum(record => record.Delta);
    public float DamageTaken { get; set; }
    public float HealthHealed => HealthHealedRecords.Sum(record => record.Delta);
    public float HealthGiven => HealthGivenRecords.Sum(record => record.Delta);
    public int EnemiesKilled => EnemiesKilledRecords.Count;
    public int TimesDied { get; set; }
    public int AttacksMade => AttackedAnEnemyRecords.Count;
}
