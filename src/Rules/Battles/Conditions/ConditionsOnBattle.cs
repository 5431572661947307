using Game.Battles.Execution;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Statuses;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Conditions;

/// Compares the number of the current turn with `turns`; happensIn is the kind of comparison. For an enemy, the turns of the current wave count, for a hero
/// those of the whole battle.
public sealed class BattleStepConditionBattleTurnCount() : PredictableStepCondition(0.25f)
{
    public ConditionComparison happensIn { get; init; }
    public int turns { get; init; }

    public override bool CheckCondition(CharacterAbilityExecutionDTO dto)
    {
        var state = dto.Utils.BattleState;
        return happensIn.Holds((state.IsEnemy(dto.Character) ? state.EnemyTurnsTakenInWave : state.TurnsTaken) + 1, turns);
    }
}

public sealed class BattleStepConditionChance : BattleStepCondition
{
    /// The condition is met randomly, with this probability in percent.
    [AllowedRange(0, 100)] public int chance { get; init; }

    public override float PowerMultiplier => chance / 100f;
    public override bool DependsOnActorTile => false;
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) => dto.Utils.Random.RandomBool(chance);

    public override StepPredictionResult PredictCondition(CharacterAbilityExecutionDTO dto) => chance switch
    {
        < 1 => StepPredictionResult.WillFail,
        < 100 => StepPredictionResult.Unknown,
        _ => StepPredictionResult.WillPass,
    };
}

/// Base class of conditions for the steps of abilities that count the members of a team with a certain property. `powerMultiplier` reduces the rated power of
/// abilities with this condition.
public abstract class TeamCountStepCondition(float powerMultiplier) : PredictableStepCondition(powerMultiplier)
{
    public ConditionComparison has { get; init; }
    public int amountOfCharacters { get; init; }
    public ConditionCharacterTeam team { get; init; }

    protected abstract bool IsCharacterRelevant(ICharacter character);

    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) => has.Holds(Count(dto.Character, dto.Utils.BattleState), amountOfCharacters);

    int Count(ICharacter actor, IBattleState battleState)
    {
        if (team == ConditionCharacterTeam.Self) return IsCharacterRelevant(actor) ? 1 : 0;
        var count = 0;
        foreach (var character in battleState.FriendlyActingCharacters) if (IsCounted(character)) count++;
        foreach (var character in battleState.EnemyActingCharacters) if (IsCounted(character)) count++;
        return count;

        bool IsCounted(ICharacter character) => (character == actor ? team != ConditionCharacterTeam.Enemy
            : team.DoCharactersFit(battleState, actor, character))
            && IsCharacterRelevant(character);
    }
}

public sealed class BattleStepConditionCharactersAliveInBattle() : TeamCountStepCondition(0.35f)
{
    public CharacterTypes type { get; init; }
    protected override bool IsCharacterRelevant(ICharacter character) => character.Type == type;
}

public sealed class BattleStepConditionCharactersOfFactionInBattle() : TeamCountStepCondition(0.35f)
{
    public CharacterFaction faction { get; init; }
    protected override bool IsCharacterRelevant(ICharacter character) => character.Faction == faction;
}

public sealed class BattleStepConditionXOrMoreCharactersHaveShields() : TeamCountStepCondition(0.35f)
{
    protected override bool IsCharacterRelevant(ICharacter character) => character.CurrShields > 0;
}

public sealed class BattleStepConditionXOrMoreCharactersOnField() : TeamCountStepCondition(0.1f)
{
    protected override bool IsCharacterRelevant(ICharacter character) => true;
}

public sealed class BattleStepConditionCharactersHaveSpecificStatus() : TeamCountStepCondition(0.35f)
{
    public required CharacterStatusBaseData status { get; init; }

    /// If true, counts the team members without the status.
    public bool doesNotHave { get; init; }

    protected override bool IsCharacterRelevant(ICharacter character) => character.ContextData.HasStatusOrOvershadowingStatus(status) != doesNotHave;
}

public sealed class BattleStepConditionCharactersHaveStatusType() : TeamCountStepCondition(0.35f)
{
    public StatusEffectType statusEffectType { get; init; }
    public bool doesNotHave { get; init; }

    protected override bool IsCharacterRelevant(ICharacter character) => character.ContextData.HasStatusByType(statusEffectType) != doesNotHave;
}

/// True if the health of every character of this team and type meets the condition, for example is below hpPercentage. False if there is no such character.
public sealed class BattleStepConditionTeamHaveHpPercentage() : PredictableStepCondition(0.5f)
{
    public ConditionCharacterTeam team { get; init; }
    public ConditionCharacterType type { get; init; }
    public ConditionComparison has { get; init; }
    [AllowedRange(0, 100)] public int hpPercentage { get; init; }

    public override bool CheckCondition(CharacterAbilityExecutionDTO dto)
    {
        var (actor, state, isAnybodyThere) = (dto.Character, dto.Utils.BattleState, false);
        foreach (var character in state.ActingCharacters)
        {
            var isMatch = character == actor ? team != ConditionCharacterTeam.Enemy : team.DoCharactersFit(state, actor, character);
            if (!isMatch || !type.DoesCharacterFit(character)) continue;
            if (!has.Holds((int)MathF.Round(character.HealthPercentage * 100), hpPercentage)) return false;
            isAnybodyThere = true;
        }
        return isAnybodyThere;
    }
}

/// True if the actor has summoned at least this many minions that are in the battle, or any if no amount is set. 0.25 is the factor for the calculated power
/// of abilities with this condition.
public sealed class BattleStepConditionMinionsInBattle() : PredictableStepCondition(0.25f)
{
    public int amount { get; init; }

    public override bool CheckCondition(CharacterAbilityExecutionDTO dto)
    {
        var count = 0;
        foreach (var summon in dto.Utils.BattleState.SpawnedCharacters) if (summon.Summoner == dto.Character) count++;
        return count > 0 && count >= amount;
    }
}

/// True if no other ally is alive. Ignores summoned characters and objects.
public sealed class BattleStepConditionLastAllyAlive() : PredictableStepCondition(0.33f)
{
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto)
    {
        var isThere = false;
        foreach (var ally in dto.Utils.BattleState.GetCharacterActingTeam(dto.Character, false))
        {
            if (ally == dto.Character) isThere = true;
            else if (ally.Type is not (CharacterTypes.CharacterTypeMinion or CharacterTypes.CharacterTypeDynamicBattleObject)) return false;
        }
        return isThere;
    }
}

/// True for the defending side, which is the one that doesn't start.
public sealed class BattleStepConditionIsOnArenaDefendingTeam() : PredictableStepCondition(0.5f)
{
    public override bool CheckCondition(CharacterAbilityExecutionDTO dto) =>
        dto.Utils.BattleState.IsEnemy(dto.Character) != dto.Utils.BattleInfo.DoEnemiesActFirst;
}
