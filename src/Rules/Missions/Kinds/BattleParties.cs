/*
 * Counts won battles, at most one per report, if the party met a condition. The inherited Count
 * passes battle payloads to PerformQuery, which checks for victory and then asks the subclass
 * through IsRightParty. The subclasses compare the party with heroBattleRule, the requirement
 * chosen by the inherited rotation.
 */
using Game.Battles;
using Game.Missions.Templates;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

/// Base class of missions that count victories with a party that fulfils a condition, such as a number of heroes.
public abstract class CountPartyVictoriesMission(MissionDto definition) : CountGenericMissionWithHeroAndEnemyParams(definition, BattleRuleType.Hero)
{
    protected abstract bool IsRightParty(CountMissionBattleQueryPayload payload);

    /// <summary>
    /// IsRightParty is evaluated only after a victory, so subclasses needn't check the result.
    /// </summary>
    protected override int PerformQuery(CountMissionBattleQueryPayload payload)
        => payload.BattleResult == BattleInfoResult.Victory && IsRightParty(payload) ? 1 : 0;
}

public sealed class CountWinArenaBattlesUsingHeroesMission(MissionDto definition) : CountPartyVictoriesMission(definition)
{
    protected override IEnumerable<PlaceholderValue> NameValues => [.. base.NameValues, ("heroCount", dto.counter)];

    /// <summary>
    /// The counter is the number of matching heroes needed in one battle, not the number of
    /// victories: with a counter of 3, two matching heroes give 0, and three or four give 1.
    /// </summary>
    protected override bool IsRightParty(CountMissionBattleQueryPayload payload) =>
        payload.IsArena && payload.HeroesQuery.GetStartingArmyMatchingRuleAmount(heroBattleRule) >= dto.counter;
}

public sealed class CountWinBattlesUsingDragonOfClassMission(MissionDto definition) : CountPartyVictoriesMission(definition)
{
    protected override bool IsRightParty(CountMissionBattleQueryPayload payload) => payload.HeroesQuery.IsDragonMatchingRule(heroBattleRule);
}

public sealed class CountWinBattlesUsingOnlyMission(MissionDto definition) : CountPartyVictoriesMission(definition)
{
    protected override bool IsRightParty(CountMissionBattleQueryPayload payload) => payload.HeroesQuery.IsStartingArmyMatchingRule(heroBattleRule);
}

/// Counts victories without a certain kind of hero. If no kind is specified, every victory counts.
public sealed class CountWinBattlesWithoutAnyMission(MissionDto definition) : CountPartyVictoriesMission(definition)
{
    /// <summary>
    /// A single matching hero in the starting army is enough for the victory not to count.
    /// </summary>
    protected override bool IsRightParty(CountMissionBattleQueryPayload payload) =>
        heroBattleRule is null || payload.HeroesQuery.GetStartingArmyMatchingRuleAmount(heroBattleRule) == 0;
}
