using Game.Battles;
using Game.Battles.Actions;
using Game.Battles.Conditions;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Battles.Targets;
using Game.Battles.Triggers;
using Game.Characters;

namespace Tests.Battles;

/// Counts how often battles used each kind of action, strategy, filter, condition and trigger, and records which modifiers have changed a battle.
public sealed class KindCoverage
{
    static readonly Type[] families =
    [
        typeof(BattleAtomicAction), typeof(BattleAtomicActionTargetSelectionStrategy), typeof(BattleAtomicActionTargetSelectionFilter),
        typeof(BattleStepCondition), typeof(TalentCondition), typeof(BattleTrigger),
    ];

    public static readonly Type[] Kinds = [.. typeof(BattleInfo).Assembly.GetTypes().Where(type => !type.IsAbstract && families.Any(type.IsAssignableTo))];

    /// All modifiers except for the one that only changes a character's appearance.
    public static readonly ModifierType[] Modifiers = [.. Enum.GetValues<ModifierType>().Except([ModifierType.TechnicalAppearanceMaterial])];

    readonly Dictionary<Type, int> times = [];
    readonly HashSet<ModifierType> decisive = [];

    public IEnumerable<(string Name, int Times)> Counts => Kinds.Select(kind => (kind.Name, times.GetValueOrDefault(kind)));

    public IEnumerable<string> Idle =>
        Counts.Where(count => count.Times == 0).Select(count => count.Name).Concat(Modifiers.Except(decisive).Select(modifier => $"{modifier}"));

    /// Simulates a battle, and repeats it without each modifier that hasn't changed a battle so far.
    public void Examine(Func<BattleEngineUtils> create)
    {
        var statistics = new BattleRuleUsageStatistics();
        var story = Fight(create(), statistics);
        foreach (var (kind, count) in statistics.Kinds) times[kind] = times.GetValueOrDefault(kind) + count;
        foreach (var modifier in statistics.Modifiers.Keys.Intersect(Modifiers).Except(decisive).ToArray())
            if (Fight(create(), new() { SwitchedOff = modifier }) != story) decisive.Add(modifier);
    }

    /// Simulates a battle and returns its log.
    public static string Fight(BattleEngineUtils battle, BattleRuleUsageStatistics? statistics = null)
    {
        battle.UsageCounter = statistics;
        BattleEngine.SimulateToEnd(battle);
        return battle.Log.GetLog();
    }
}
