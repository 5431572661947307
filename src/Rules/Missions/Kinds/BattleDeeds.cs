/*
 * Measures what a party did in one battle and turns it into a number for a mission. A report
 * reaches Count, which yields 0 for anything but a battle payload; in the classes that share the
 * base class, PerformQuery then asks the payload's HeroesQuery for kills, hits, healing or damage.
 * The requirements for these queries are fields set by PerformRotation, so a rotation has to be
 * applied before Count or the texts of NameValues reflect a goal. Missions about statuses follow
 * the same pattern without the base class.
 */
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Completion.Counts;
using Game.Missions.Templates;
using Game.Stages;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

/// Base class of missions that count what the party did in a battle, whether won or lost. The required heroes and enemies can be different for each goal.
public abstract class CountGenericMissionWithHeroAndEnemyParams(MissionDto definition, CountGenericMissionWithHeroAndEnemyParams.BattleRuleType sides)
    : Mission(definition), ICountMission
{
    /// <summary>
    /// Hold the requirements chosen for the current offset. A side that the mission doesn't use is
    /// left at its default value.
    /// </summary>
    Wanted heroes, enemies;

    /// The side of the battle whose characters must meet a mission's requirements.
    public enum BattleRuleType { Both, Hero, Enemy }

    public CharacterFaction? EnemyFaction => enemies.Faction;
    /// <summary>
    /// Only the sides in use are asked: a mission for Hero ignores rotating enemy options, even if
    /// its definition contains some.
    /// </summary>
    public override bool RequirementRotatesBetweenMilestones => HasHeroes && Options.OfHeroes(dto).Rotate || HasEnemies && Options.OfEnemies(dto).Rotate;

    protected BattleRule? heroBattleRule => heroes.Rule;
    protected BattleRule? enemyBattleRule => enemies.Rule;

    /// <summary>
    /// Enemy values have keys of their own, so one text can name the required heroes and the
    /// required enemies together.
    /// </summary>
    protected override IEnumerable<PlaceholderValue> NameValues =>
    [
        .. base.NameValues,
        .. heroes.Values("class", "role", "roleCategory", "rarity", "faction"),
        .. enemies.Values("enemyClass", "enemyRole", "enemyCategory", "enemyRarity", "enemyFaction"),
    ];

    bool HasHeroes => sides != BattleRuleType.Enemy;
    bool HasEnemies => sides != BattleRuleType.Hero;

    /// <summary>
    /// Filters out other reports, so PerformQuery can rely on getting a battle.
    /// </summary>
    public int Count(ICountMissionPayload payload) => payload is CountMissionBattleQueryPayload battle ? PerformQuery(battle) : 0;

    /// <summary>
    /// Returns the amount for one battle. The result of the battle isn't checked before this call,
    /// so a subclass that needs a victory must test it here, as CountPartyVictoriesMission does.
    /// </summary>
    protected abstract int PerformQuery(CountMissionBattleQueryPayload payload);

    /// <summary>
    /// Both sides are chosen with the same offset, so their requirements advance in step from goal
    /// to goal.
    /// </summary>
    protected override void PerformRotation(int offset)
    {
        if (HasHeroes) heroes = Options.OfHeroes(dto).Choose(offset, missionType, "hero");
        if (HasEnemies) enemies = Options.OfEnemies(dto).Choose(offset, missionType, "enemy");
    }
}

public sealed class CountDefeatEnemiesMission(MissionDto definition) : CountGenericMissionWithHeroAndEnemyParams(definition, BattleRuleType.Both)
{
    protected override int PerformQuery(CountMissionBattleQueryPayload payload) => payload.HeroesQuery.GetEnemiesKilledAmount(heroBattleRule, enemyBattleRule);
}

public sealed class CountHitEnemiesMission(MissionDto definition) : CountGenericMissionWithHeroAndEnemyParams(definition, BattleRuleType.Both)
{
    protected override int PerformQuery(CountMissionBattleQueryPayload payload) => payload.HeroesQuery.GetEnemiesHitAmount(heroBattleRule, enemyBattleRule);
}

public sealed class CountHealHeroesMission(MissionDto definition) : CountGenericMissionWithHeroAndEnemyParams(definition, BattleRuleType.Hero)
{
    protected override int PerformQuery(CountMissionBattleQueryPayload payload) => payload.HeroesQuery.GetHealedAmount(heroBattleRule);
}

/// <summary>
/// The result is the damage itself, not a number of hits: attacks for 300 and 200 add 500.
/// </summary>
public sealed class CountDealDamageWithDragonsMission(MissionDto definition) : CountGenericMissionWithHeroAndEnemyParams(definition, BattleRuleType.Enemy)
{
    /// <summary>
    /// The acting side is fixed to dragons by this rule, which is why the class passes Enemy to its
    /// base: only the enemies come from the definition.
    /// </summary>
    readonly BattleRule dragonBattleRule = BattleRule.CreateCharacterTypeRequirement(CharacterTypes.CharacterTypeDragon);

    protected override int PerformQuery(CountMissionBattleQueryPayload payload) => payload.HeroesQuery.GetDamageDealt(dragonBattleRule, enemyBattleRule);
}

public sealed class CountHitEnemiesWithDragonsMission(MissionDto definition) : CountGenericMissionWithHeroAndEnemyParams(definition, BattleRuleType.Enemy)
{
    readonly BattleRule dragonBattleRule = BattleRule.CreateCharacterTypeRequirement(CharacterTypes.CharacterTypeDragon);

    protected override int PerformQuery(CountMissionBattleQueryPayload payload) => payload.HeroesQuery.GetEnemiesHitAmount(dragonBattleRule, enemyBattleRule);
}

/// Counts enemies that were defeated with a certain type of attack. If the quest has several goals, one after another, only the type of attack differs
/// between them.
public sealed class CountDefeatEnemiesUsingAttackTypeMission(MissionDto definition)
    : CountGenericMissionWithHeroAndEnemyParams(definition, BattleRuleType.Enemy)
{
    AttackType? attackType;

    /// <summary>
    /// With a single type of attack, a new goal changes nothing in the requirement, so it takes at
    /// least two for a rotation.
    /// </summary>
    public override bool RequirementRotatesBetweenMilestones => dto.attackType.Count > 1;

    /// <summary>
    /// The placeholder is added only once a type is chosen. The test for Melee must agree with the
    /// one in PerformQuery, or the text would promise another attack than the one counted.
    /// </summary>
    protected override IEnumerable<PlaceholderValue> NameValues =>
        attackType is { } type ? [.. base.NameValues,
            ("attackType", (type == AttackType.Melee ? "Quests.AttackType.Melee" : "Quests.AttackType.Ranged").Translate())] : base.NameValues;

    protected override int PerformQuery(CountMissionBattleQueryPayload payload) =>
        payload.HeroesQuery.GetEnemiesKilledAmount(attackType == AttackType.Melee ? FilterByRange.Melee : FilterByRange.Ranged, targetsRule: enemyBattleRule);

    protected override void PerformRotation(int offset) => attackType = dto.attackType.At(offset);
}

/// <summary>
/// Counts defeated enemies by the targeting type of the ability used, with no rule for the heroes
/// who used it.
/// </summary>
public sealed class CountDefeatEnemiesUsingRangeTypeMission(MissionDto definition) : CountGenericMissionWithHeroAndEnemyParams(definition, BattleRuleType.Enemy)
{
    AbilityTargetingType rangeType;

    public override bool RequirementRotatesBetweenMilestones => dto.rangeType.Count > 1;

    protected override IEnumerable<PlaceholderValue> NameValues =>
        [.. base.NameValues, ("rangeType", TooltipLink.To("target", rangeType, GameConsts.AbilityDesc.GetTargetTypeTitle(rangeType)))];

    protected override int PerformQuery(CountMissionBattleQueryPayload payload)
        => payload.HeroesQuery.GetEnemiesKilledAmount(rangeType, targetsRule: enemyBattleRule);

    /// <summary>
    /// If the definition has no entry for the offset, the previous value is kept, since the field
    /// can't be null.
    /// </summary>
    protected override void PerformRotation(int offset) => rangeType = dto.rangeType.At(offset) ?? rangeType;
}

/// Counts how often the player's heroes have applied a certain status, or any status of one kind, in battles.
public sealed class CountApplyStatusMission(MissionDto definition) : Mission(definition), ICountMission
{
    /// <summary>
    /// Null means that no particular status is required; Count and the texts then use the kind in
    /// dto.statusEffect.
    /// </summary>
    CharacterStatusBaseData? status;

    public override bool RequirementRotatesBetweenMilestones => dto.status.Count > 1;

    /// <summary>
    /// The kind of the chosen status takes precedence over dto.statusEffect, so the word for buff
    /// or debuff fits the status named beside it.
    /// </summary>
    protected override IEnumerable<PlaceholderValue> NameValues =>
    [
        .. Times, .. base.NameValues,
        ("status", status is null ? "" : GameConsts.AbilityDesc.GetStatusDescription(status, addType: false, showInlineSprites: true)),
        ("buffOrDebuff", (status?.EffectType ?? dto.statusEffect).Translate()),
    ];

    public int Count(ICountMissionPayload payload) => payload is not CountMissionBattleQueryPayload battle ? 0
        : status is null ? battle.HeroesQuery.GetStatusAppliedAmount(dto.statusEffect)
        : battle.HeroesQuery.GetStatusAppliedAmount(status);

    /// <summary>
    /// The list is repeated when the offset passes its end: with 3 statuses, offset 4 selects index
    /// 1. The test for an empty list must come first, since a remainder by 0 would throw.
    /// </summary>
    protected override void PerformRotation(int offset) => status = dto.status.Count == 0 ? null : dto.status[offset % dto.status.Count];
}
