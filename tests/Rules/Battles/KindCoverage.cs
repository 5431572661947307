using Game.Battles;
using Game.Battles.Actions;
using Game.Battles.Conditions;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Battles.Targets;
using Game.Battles.Triggers;
using Game.Characters;

namespace Tests.Battles;

/// How often each kind of action, strategy, filter, condition and trigger, and each modifier, had a part in some battles.
public sealed class KindCoverage
{
    static readonly Type[] families =
    [
        typeof(BattleAtomicAction), typeof(BattleAtomicActionTargetSelectionStrategy), typeof(BattleAtomicActionTargetSelectionFilter),
        typeof(BattleStepCondition), typeof(TalentCondition), typeof(BattleTrigger),
    ];

    public static readonly Type[] Kinds = [.. typeof(BattleInfo).Assembly.GetTypes().Where(type => !type.IsAbstract && families.Any(type.IsAssignableTo))];
    public static readonly ModifierType[] Modifiers = Enum.GetValues<ModifierType>();

    readonly KindTally tally = new();

    public IEnumerable<(string Name, int Times)> Counts => Kinds.Select(kind => (kind.Name, tally.Kinds.GetValueOrDefault(kind)))
        .Concat(Modifiers.Select(modifier => ($"{modifier}", tally.Modifiers.GetValueOrDefault(modifier))));

    public IEnumerable<string> Idle => Counts.Where(count => count.Times == 0).Select(count => count.Name);

    public void Fight(BattleEngineUtils battle)
    {
        battle.Tally = tally;
        using var engine = new BattleEngine(battle, BattleControllers.BothAutomated(battle));
        engine.Run().GetAwaiter().GetResult();
        // Only the screen asks how somebody looks.
        foreach (var character in battle.BattleInfo.localPlayerFullArmy) _ = character.AppearanceMaterialType;
    }
}
