using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Stages;

namespace Game.Completion.Counts;

/// Counts what the player's side has done in a finished battle. One rule says who must have done it, the other to whom. Null allows everybody.
public interface IBattleStatisticsQuery
{
    int GetStartingArmyMatchingRuleAmount(BattleRule? heroBattleRule);
    bool IsStartingArmyMatchingRule(BattleRule? heroBattleRule);
    bool IsDragonMatchingRule(BattleRule? dragonBattleRule);

    int GetDamageDealt(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetDamageDealt(AbilityTargetingType targetingType, BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetDamageDealt(FilterByRange type, BattleRule? actorsRule = null, BattleRule? targetsRule = null);

    /// Counts how often somebody was healed, not by how much.
    int GetHealedAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);

    /// Counts heroes, enemies and bosses, but neither minions nor things.
    int GetEnemiesKilledAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetEnemiesKilledAmount(AbilityTargetingType targetingType, BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetEnemiesKilledAmount(FilterByRange type, BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetMinionsKilledAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetLargeBossesKilledAmount(BattleRule? actorsRule = null);

    int GetEnemiesHitAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetLargeBossesHitAmount(BattleRule? actorsRule = null);

    /// Reanimated characters don't count.
    int GetSummonedMinionsAmount();

    /// Counts only turns that were given to others.
    int GetExtraTurnsGivenAmount();

    /// Null counts any status.
    int GetStatusAppliedAmount(CharacterStatusBaseData? status, BattleRule? targetsRule = null);
    int GetStatusAppliedAmount(CharacterStatusBaseData.StatusEffectType effectType, BattleRule? targetsRule = null);

    int GetShieldsGained();
    int GetShieldsDestroyed();
}

public enum FilterByRange { Melee = 0, Ranged = 1 }
