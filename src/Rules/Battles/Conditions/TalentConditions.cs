/*
 * Decides whether a talent or trait is active from the character's state and, where needed, the
 * battle state in utils. The conditions are independent of each other and keep only their
 * init-only settings, so the answer is computed anew with every call. Counting conditions leave
 * the counting to the team setting and pass the number to the comparison. IsHealth is also used by
 * the ability step condition for health, so a change there affects both talents and abilities.
 */
using Game.Battles.Flow;
using Game.Characters;
using Game.Characters.Statuses;
using Infrastructure.Content;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Conditions;

public sealed class TalentConditionAdjacentToCharacters : TalentCondition
{
    public ConditionComparison has { get; init; }
    public int characterCount { get; init; }
    public ConditionCharacterTeam team { get; init; }

    public override bool CheckCondition(ICharacter character, BattleEngineUtils utils) => has.Holds(team.CountAdjacent(character, utils), characterCount);
}

public sealed class TalentConditionCurrentHealth : TalentCondition
{
    public enum HealthComparison { AboveOrEqual, BelowOrEqual }

    public HealthComparison healthIs { get; init; }
    [AllowedRange(0, 100)] public int toPercent { get; init; }

    public override bool CheckCondition(ICharacter character, BattleEngineUtils utils) => IsHealth(character, healthIs, toPercent);

    /// <summary>
    /// Both directions include the limit, and the percentage isn't rounded: at a health fraction of
    /// 0.505 and a percent of 50, AboveOrEqual holds (50.5 &gt;= 50) but BelowOrEqual doesn't.
    /// </summary>
    public static bool IsHealth(ICharacter character, HealthComparison comparison, int percent) => comparison == HealthComparison.AboveOrEqual
        ? character.HealthPercentage * 100 >= percent
        : character.HealthPercentage * 100 <= percent;
}

public sealed class TalentConditionDidNotAttackThisWave : TalentCondition
{
    /// <summary>
    /// Reads the statistics of the current wave, so attacks made in earlier waves don't count.
    /// </summary>
    public override bool CheckCondition(ICharacter character, BattleEngineUtils utils) =>
        character.ContextData.GetOrCreateStatsForWave(utils.BattleState).AttacksMade == 0;
}

/// True if an ability's range is increased. Ignores talents, so that a talent can't fulfil its own condition.
public sealed class TalentConditionHasIncreasedSkillRange : TalentCondition
{
    /// <summary>
    /// Clears the talent bit from the full mask, leaving the other stat sources switched on.
    /// </summary>
    const StatFilter RANGE_SOURCES_EXCLUDING_TALENTS = StatFilter.All & ~StatFilter.Talents;

    /// <summary>
    /// Strictly greater, so a range equal to the base value doesn't count as increased.
    /// </summary>
    public override bool CheckCondition(ICharacter character, BattleEngineUtils utils) =>
        character.GetStatValueByType(CharacterStatType.SkillRange, RANGE_SOURCES_EXCLUDING_TALENTS) > character.BaseData.AbilityRange;
}

public sealed class TalentConditionHasShield : TalentCondition
{
    public override bool CheckCondition(ICharacter character, BattleEngineUtils utils) => character.CurrShields > 0;
}

/// True if the character has at least one of these statuses.
public sealed class TalentConditionHasSpecificStatuses : TalentCondition
{
    public IReadOnlyList<CharacterStatusBaseData> statuses { get; init; } = [];

    /// <summary>
    /// Looks statuses up by display name and stops at the first one found. An empty list gives
    /// false.
    /// </summary>
    public override bool CheckCondition(ICharacter character, BattleEngineUtils utils)
    {
        foreach (var status in statuses) if (character.ContextData.GetStatusByName(status.DisplayName) != null) return true;
        return false;
    }
}

public sealed class TalentConditionHasStatusType : TalentCondition
{
    public bool has { get; init; } = true;
    public StatusEffectType statusType { get; init; }

    /// <summary>
    /// With has set to false, the condition holds only while the character has no status of this
    /// type.
    /// </summary>
    public override bool CheckCondition(ICharacter character, BattleEngineUtils utils) => character.ContextData.HasStatusByType(statusType) == has;
}

/// True if no other ally is alive, not even a summoned one.
public sealed class TalentConditionLastAllyAlive : TalentCondition
{
    /// <summary>
    /// The list pattern matches exactly one element, so an empty team fails, and so does a team
    /// whose single member is somebody else.
    /// </summary>
    public override bool CheckCondition(ICharacter character, BattleEngineUtils utils) =>
        utils.BattleState.GetCharacterActingTeam(character, false) is [var last] && last == character;
}

public sealed class TalentConditionXOrMoreCharactersOnField : TalentCondition
{
    public ConditionComparison has { get; init; }
    public int amountOfCharacters { get; init; }
    public ConditionCharacterTeam team { get; init; }

    public override bool CheckCondition(ICharacter character, BattleEngineUtils utils)
        => has.Holds(team.CountOnField(character, utils.BattleState), amountOfCharacters);
}
