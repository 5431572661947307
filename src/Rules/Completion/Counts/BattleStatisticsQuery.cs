/*
 * Answers questions about a battle by counting or summing the records that the player's characters
 * and dragon collected in its waves. Most methods go through Records, which takes the characters
 * from Actors, joins their statistics of all waves and filters by the character named in the
 * record; the methods then narrow the result by range, ability or type. The questions about the
 * starting army and the dragon check the characters themselves. A null rule accepts everyone, and
 * without a battle the amounts are 0. Nothing is cached, so a call reflects the records at that
 * moment.
 */
using Game.Battles;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Stages;
using Record = Game.Characters.Statistics.Record;

namespace Game.Completion.Counts;

public sealed class BattleStatisticsQuery(BattleInfo? battleInfo) : IBattleStatisticsQuery
{
    /// <summary>
    /// A null rule gives null, which differs from false, so the whole army is counted.
    /// </summary>
    public int GetStartingArmyMatchingRuleAmount(BattleRule? heroBattleRule)
        => battleInfo?.localPlayerStartingArmy.Count(hero => heroBattleRule?.IsCharacterValid(hero) != false) ?? 0;
    /// <summary>
    /// False without a battle, because 0 doesn't equal null, but true for an empty army, because 0
    /// equals 0.
    /// </summary>
    public bool IsStartingArmyMatchingRule(BattleRule? heroBattleRule)
        => GetStartingArmyMatchingRuleAmount(heroBattleRule) == battleInfo?.localPlayerStartingArmy.Count;
    /// <summary>
    /// Without a dragon the answer is false, even if there is no rule.
    /// </summary>
    public bool IsDragonMatchingRule(BattleRule? dragonBattleRule)
        => battleInfo?.FriendlyDragon is { } dragon && dragonBattleRule?.IsCharacterValid(dragon) != false;

    public int GetDamageDealt(BattleRule? actorsRule, BattleRule? targetsRule) => Sum(Damage(actorsRule, targetsRule));

    public int GetDamageDealt(AbilityTargetingType targetingType, BattleRule? actorsRule, BattleRule? targetsRule) =>
        Sum(Damage(actorsRule, targetsRule).Where(By(targetingType)));

    public int GetDamageDealt(FilterByRange type, BattleRule? actorsRule, BattleRule? targetsRule) => Sum(Damage(actorsRule, targetsRule).Where(By(type)));

    /// Counts how often characters were healed. Uses HealthHealedRecords, which belong to the healer, not to the healed character.
    public int GetHealedAmount(BattleRule? actorsRule, BattleRule? targetsRule) => Records(stats => stats.HealthHealedRecords, actorsRule, targetsRule).Count();

    /// <summary>
    /// Minions are left out by IsEnemy; GetMinionsKilledAmount counts them.
    /// </summary>
    public int GetEnemiesKilledAmount(BattleRule? actorsRule, BattleRule? targetsRule) => Kills(actorsRule, targetsRule).Count(IsEnemy);

    public int GetEnemiesKilledAmount(AbilityTargetingType targetingType, BattleRule? actorsRule, BattleRule? targetsRule) =>
        Kills(actorsRule, targetsRule).Where(IsEnemy).Count(By(targetingType));

    public int GetEnemiesKilledAmount(FilterByRange type, BattleRule? actorsRule, BattleRule? targetsRule)
        => Kills(actorsRule, targetsRule).Where(IsEnemy).Count(By(type));

    public int GetMinionsKilledAmount(BattleRule? actorsRule, BattleRule? targetsRule) =>
        Kills(actorsRule, targetsRule).Count(kill => kill.Character.Type == CharacterTypes.CharacterTypeMinion);

    public int GetLargeBossesKilledAmount(BattleRule? actorsRule) => Kills(actorsRule, null).Count(kill => kill.Character.IsBigBoss);
    public int GetEnemiesHitAmount(BattleRule? actorsRule, BattleRule? targetsRule)
        => Records(stats => stats.AttackedAnEnemyRecords, actorsRule, targetsRule).Count();
    public int GetLargeBossesHitAmount(BattleRule? actorsRule)
        => Records(stats => stats.AttackedAnEnemyRecords, actorsRule).Count(hit => hit.Character.IsBigBoss);
    /// <summary>
    /// Summoned characters that hold the Reanimated modifier when this is called aren't counted.
    /// </summary>
    public int GetSummonedMinionsAmount()
        => Records(stats => stats.SummonedMinionRecords).Count(summon => !summon.Character.ContextData.HoldsModifier(ModifierType.Reanimated));

    /// <summary>
    /// Doesn't use Records, because joining the lists would lose the actor. The actor is needed
    /// here to leave out the extra turns that characters gave themselves.
    /// </summary>
    public int GetExtraTurnsGivenAmount() =>
        Actors(null).Sum(actor => actor.ContextData.StatsOfWaves.Sum(stats => stats.GaveExtraTurnRecords.Count(turn => turn.Character != actor)));

    /// <summary>
    /// Compares display names, so different status data with the same name count as one status. A
    /// null status counts all applications.
    /// </summary>
    public int GetStatusAppliedAmount(CharacterStatusBaseData? status, BattleRule? targetsRule) =>
        Statuses(targetsRule).Count(applied => status is null || applied.Status?.DisplayName == status.DisplayName);

    public int GetStatusAppliedAmount(CharacterStatusBaseData.StatusEffectType effectType, BattleRule? targetsRule)
        => Statuses(targetsRule).Count(applied => applied.Status?.EffectType == effectType);

    public int GetShieldsGained() => Sum(Records(stats => stats.GainedShieldsRecords));
    public int GetShieldsDestroyed() => Sum(Records(stats => stats.DestroyedShieldsRecords));

    /// <summary>
    /// Rounds the total, not the single records: three times 0.4 gives 1.2 and thus 1, not 0.
    /// Halves go to the even number, so 2.5 becomes 2.
    /// </summary>
    static int Sum(IEnumerable<Record> records) => (int)MathF.Round(records.Sum(record => record.Delta));
    static bool IsEnemy(Record kill)
        => kill.Character.Type is CharacterTypes.CharacterTypeHero or CharacterTypes.CharacterTypeEnemy or CharacterTypes.CharacterTypeBoss;
    /// <summary>
    /// Any range other than Melee selects the records that aren't adjacent.
    /// </summary>
    static Func<Record, bool> By(FilterByRange range) => record => record.IsAdjacent == (range == FilterByRange.Melee);
    /// <summary>
    /// A record without an ability yields null and matches no type.
    /// </summary>
    static Func<Record, bool> By(AbilityTargetingType type) => record => record.Ability?.GetAbilityType(damagingActionsOnly: true) == type;
    static bool Fits(ICharacter character, BattleRule? rule) => rule?.IsCharacterValid(character, forceDragonRoleFilters: true) != false;

    IEnumerable<Record> Damage(BattleRule? actors, BattleRule? targets) => Records(stats => stats.DamageDealtRecords, actors, targets);
    IEnumerable<Record> Kills(BattleRule? actors, BattleRule? targets) => Records(stats => stats.EnemiesKilledRecords, actors, targets);
    IEnumerable<Record> Statuses(BattleRule? targets) => Records(stats => stats.AppliedStatusRecords, null, targets);

    /// <summary>
    /// OfType drops the null that is appended if there is no dragon. Distinct keeps a dragon that
    /// is also in the army from being counted twice.
    /// </summary>
    IEnumerable<ICharacter> Actors(BattleRule? rule) => (battleInfo?.localPlayerFullArmy ?? []).Append(battleInfo?.FriendlyDragon).OfType<ICharacter>()
        .Distinct().Where(actor => Fits(actor, rule));

    /// <summary>
    /// The first rule filters who collected the record, the second the character named in it. The
    /// query is lazy and runs when the caller counts or sums it.
    /// </summary>
    IEnumerable<Record> Records(Func<Statistics, List<Record>> list, BattleRule? actors = null, BattleRule? targets = null) =>
        Actors(actors).SelectMany(actor => actor.ContextData.StatsOfWaves).SelectMany(list).Where(record => Fits(record.Character, targets));
}
