using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Stages;

namespace Game.Completion.Counts;

/// Counts what the player's side did in a finished battle. actorsRule restricts who did it, targetsRule to whom. Null allows everybody.
public interface IBattleStatisticsQuery
{
    int GetStartingArmyMatchingRuleAmount(BattleRule? heroBattleRule);
    bool IsStartingArmyMatchingRule(BattleRule? heroBattleRule);
    bool IsDragonMatchingRule(BattleRule? dragonBattleRule);

    int GetDamageDealt(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetDamageDealt(AbilityTargetingType targetingType, BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetDamageDealt(FilterByRange type, BattleRule? actorsRule = null, BattleRule? targetsRule = null);

    /// How often characters were healed in the battle, not the amount of health. With actorsRule, only healings by characters who meet it count; with
    /// targetsRule, only healings of such characters.
    int GetHealedAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);

    /// The number of heroes, enemies and bosses that the player's side has killed in the battle. Minions and objects don't count. With actorsRule, only kills
    /// by characters who meet it count; with targetsRule, only victims who meet it.
    int GetEnemiesKilledAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetEnemiesKilledAmount(AbilityTargetingType targetingType, BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetEnemiesKilledAmount(FilterByRange type, BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetMinionsKilledAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetLargeBossesKilledAmount(BattleRule? actorsRule = null);

    int GetEnemiesHitAmount(BattleRule? actorsRule = null, BattleRule? targetsRule = null);
    int GetLargeBossesHitAmount(BattleRule? actorsRule = null);

    /// The number of minions that the player's characters have summoned in the battle. Reanimated characters don't count.
    int GetSummonedMinionsAmount();

    /// The number of extra turns that the player's characters have given to others.
    int GetExtraTurnsGivenAmount();

    /// How often the player's side has applied this status in the battle. Null counts all statuses. targetsRule restricts the targets.
    int GetStatusAppliedAmount(CharacterStatusBaseData? status, BattleRule? targetsRule = null);
    int GetStatusAppliedAmount(CharacterStatusBaseData.StatusEffectType effectType, BattleRule? targetsRule = null);

    int GetShieldsGained();
    int GetShieldsDestroyed();
}

public enum FilterByRange { Melee = 0, Ranged = 1 }
