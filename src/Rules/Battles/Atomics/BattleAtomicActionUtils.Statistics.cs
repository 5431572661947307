/*
 * Books battle events as statistics of the characters involved, kept per wave through StatsOf.
 * Health, kill, shield and status changes elsewhere in this class call these methods once the
 * change has been made, while attacks and summons are reported from outside through the public
 * ones. Record builds each entry from the other party, the ability, an amount and whether the two
 * stand next to each other, so it has to run while both still have their places on the map.
 */
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Battles.Atomics;

public sealed partial class BattleAtomicActionUtils
{
    public void AddToAttacksStatistics(CharacterAbilityExecutionDTO dto, ICharacter source, ICharacter target) =>
        StatsOf(source).AttackedAnEnemyRecords.Add(Record(dto, source, target));

    void AddToHealthChangeStatistics(CharacterAbilityExecutionDTO dto, ICharacter target, ICharacter source, int delta)
    {
        // The sign chooses the list and the amount is stored without it, so -30 becomes a damage
        // record of 30 for the source.
        var records = delta < 0 ? StatsOf(source).DamageDealtRecords : StatsOf(source).HealthHealedRecords;
        records.Add(Record(dto, source, target, Math.Abs(delta)));
        // Subtracting the negative delta raises the total: -30 adds 30.
        if (delta < 0) StatsOf(target).DamageTaken -= delta;
        else StatsOf(target).HealthGivenRecords.Add(Record(dto, target, source, delta));
    }

    void AddToKillStatistics(CharacterAbilityExecutionDTO dto, ICharacter source, ICharacter target)
    {
        StatsOf(source).EnemiesKilledRecords.Add(Record(dto, source, target));
        StatsOf(target).TimesDied++;
    }

    /// Counts a summoned minion in the statistics of the character who has summoned it. Reanimated characters don't count.
    public void AddSummonedMinionInfoToStatistics(CharacterAbilityExecutionDTO dto, ICharacter source, ICharacter minion)
    {
        if (!minion.IsReanimated) StatsOf(source).SummonedMinionRecords.Add(Record(dto, source, minion));
    }

    void AddAppliedStatusToStatistics(CharacterAbilityExecutionDTO dto, ICharacter source, ICharacter target, CharacterStatusBaseData status) =>
        StatsOf(source).AppliedStatusRecords.Add(Record(dto, source, target) with { Status = status });

    void AddShieldsChangedToStatistics(CharacterAbilityExecutionDTO dto, ICharacter source, ICharacter target, int shields)
    {
        // A change of zero would otherwise count as destroyed shields.
        if (shields == 0) return;
        var records = shields > 0 ? StatsOf(source).GainedShieldsRecords : StatsOf(source).DestroyedShieldsRecords;
        records.Add(Record(dto, source, target, Math.Abs(shields)));
    }

    Statistics StatsOf(ICharacter character) => character.ContextData.GetOrCreateStatsForWave(battle.BattleState);

    /// <summary>
    /// Adjacency is looked up only if both are on the board, and is false otherwise.
    /// </summary>
    Statistics.Record Record(CharacterAbilityExecutionDTO dto, ICharacter one, ICharacter other, float delta = 0) =>
        new(other, dto.Ability, delta, IsOnBoard(one) && IsOnBoard(other) && battle.BattleMapManager.IsAdjacent(one, other));

    /// True if the character is in the battle. One that was just killed still counts while the attack is being recorded.
    bool IsOnBoard(ICharacter character) => character.IsAlive || battle.BattleState.ActingCharacters.Contains(character);
}
