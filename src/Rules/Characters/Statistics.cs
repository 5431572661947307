using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Characters;

/// What a character has done and suffered in one wave.
public sealed class Statistics
{
    public readonly record struct Record(ICharacter Character, CharacterAbilityBase? Ability, float Delta, bool IsAdjacent, CharacterStatusBaseData? Status = null);

    /// It came later than the party.
    public bool IsSpawnedCharacter { get; init; }

    public List<Record> DamageDealtRecords { get; } = [];
    public List<Record> DamageTakenRecords { get; } = [];
    public List<Record> HealthHealedRecords { get; } = [];
    public List<Record> HealthGivenRecords { get; } = [];
    public List<Record> EnemiesKilledRecords { get; } = [];
    public List<Record> KilledByEnemyRecords { get; } = [];
    public List<Record> AttackedAnEnemyRecords { get; } = [];
    public List<Record> SummonedMinionRecords { get; } = [];
    public List<Record> GaveExtraTurnRecords { get; } = [];
    public List<Record> AppliedStatusRecords { get; } = [];
    public List<Record> GainedShieldsRecords { get; } = [];
    public List<Record> DestroyedShieldsRecords { get; } = [];

    public float DamageDealt => DamageDealtRecords.Sum(record => record.Delta);
    public float DamageTaken => DamageTakenRecords.Sum(record => record.Delta);
    public float HealthHealed => HealthHealedRecords.Sum(record => record.Delta);
    public float HealthGiven => HealthGivenRecords.Sum(record => record.Delta);
    public int EnemiesKilled => EnemiesKilledRecords.Count;
    public int TimesDied => KilledByEnemyRecords.Count;
    public int AttacksMade => AttackedAnEnemyRecords.Count;
}
