using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Stages;

namespace Game.Completion.Counts;

/// Counts what the player's side has done in one finished battle. One rule says who must have done it, the other to whom; none lets all pass.
public interface IBattleStatisticsQuery
{
    int GetStartingArmyMatchingRuleAmount(BattleRule? heroBattleRule);
    bool IsStartingArmyMatchingRule(BattleRule? heroBattleRule);
    bool IsDragonMatchingRule(BattleRule? dragonBattleRule);

    int GetDamageDealt(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetDamageDealt(AbilityTargetingType targetingType, BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetDamageDealt(FilterByRange type, BattleRule? actorsRule = null, BattleRule? targetsRule = null);

    /// How often, not how much.
    int GetHealedAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);

    /// Heroes, enemies and bosses; no minions, and no things.
    int GetEnemiesKilledAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetEnemiesKilledAmount(AbilityTargetingType targetingType, BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetEnemiesKilledAmount(FilterByRange type, BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetMinionsKilledAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetLargeBossesKilledAmount(BattleRule? actorsRule = null);

    int GetEnemiesHitAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetLargeBossesHitAmount(BattleRule? actorsRule = null);

    /// Not the dead who were raised.
    int GetSummonedMinionsAmount();

    /// To others.
    int GetExtraTurnsGivenAmount();

    /// Any, where none is named.
    int GetStatusAppliedAmount(CharacterStatusBaseData? status, BattleRule? targetsRule = null);
    int GetStatusAppliedAmount(CharacterStatusBaseData.StatusEffectType effectType, BattleRule? targetsRule = null);

    int GetShieldsGained();
    int GetShieldsDestroyed();
}

public enum FilterByRange { Melee = 0, Ranged = 1 }
