using Game.Battles;
using Game.Battles.Actions;
using Game.Battles.Conditions;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Battles.Targets;
using Game.Battles.Triggers;
using Game.Characters;

namespace Tests.Battles;

/// How often each kind of action, strategy, filter, condition and trigger had a part in some battles, and which modifiers have
/// changed the course of one.
public sealed class KindCoverage
{
    static readonly Type[] families =
    [
        typeof(BattleAtomicAction), typeof(BattleAtomicActionTargetSelectionStrategy), typeof(BattleAtomicActionTargetSelectionFilter),
        typeof(BattleStepCondition), typeof(TalentCondition), typeof(BattleTrigger),
    ];

    public static readonly Type[] Kinds = [.. typeof(BattleInfo).Assembly.GetTypes().Where(type => !type.IsAbstract && families.Any(type.IsAssignableTo))];

    /// But the one that only changes how somebody looks.
    public static readonly ModifierType[] Modifiers = [.. Enum.GetValues<ModifierType>().Except([ModifierType.TechnicalAppearanceMaterial])];

    readonly Dictionary<Type, int> times = [];
    readonly HashSet<ModifierType> decisive = [];

    public IEnumerable<(string Name, int Times)> Counts => Kinds.Select(kind => (kind.Name, times.GetValueOrDefault(kind)));

    public IEnumerable<string> Idle =>
        Counts.Where(count => count.Times == 0).Select(count => count.Name).Concat(Modifiers.Except(decisive).Select(modifier => $"{modifier}"));

    /// Once as it is, and once more without each modifier that has yet to show what it does.
    public void Examine(Func<BattleEngineUtils> create)
    {
        var statistics = new BattleRuleUsageStatistics();
        var story = Fight(create(), statistics);
        foreach (var (kind, count) in statistics.Kinds) times[kind] = times.GetValueOrDefault(kind) + count;
        foreach (var modifier in statistics.Modifiers.Keys.Intersect(Modifiers).Except(decisive).ToArray())
            if (Fight(create(), new() { SwitchedOff = modifier }) != story) decisive.Add(modifier);
    }

    /// Tells how it went.
    public static string Fight(BattleEngineUtils battle, BattleRuleUsageStatistics? statistics = null)
    {
        battle.UsageCounter = statistics;
        BattleEngine.SimulateToEnd(battle);
        return battle.Log.GetLog();
    }
}
