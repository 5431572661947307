/*
 * Fights automatic battles between random heroes and counts which kinds of actions, target
 * selections, conditions, triggers and modifiers turned up, then names those that didn't. One
 * instance gathers the counts of all battles, and a battle is run to its end before its fighters
 * are read. The seed of a battle is its number, which decides the heroes, the game's chance and
 * the automated player.
 */
using Game.Battles;
using Game.Battles.Actions;
using Game.Battles.Conditions;
using Game.Battles.Targets;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.StaticData;
using Infrastructure.Chance;
using Tests.Battles;

/// Which kinds of things abilities have really done in the battles that were fought.
sealed class KindCoverage
{
    const int Battles = 700;

    static readonly Type[] families =
    [
        typeof(BattleAtomicAction), typeof(BattleAtomicActionTargetSelectionStrategy), typeof(BattleAtomicActionTargetSelectionFilter),
        typeof(BattleStepCondition), typeof(TalentCondition), typeof(BattleTrigger),
    ];

    /// <summary>
    /// Reflection enters all concrete kinds with zero, so that unused ones can be named at the end.
    /// The increments below read the old count first and would throw for a type outside these
    /// families.
    /// </summary>
    readonly Dictionary<Type, int> kinds = typeof(BattleInfo).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && families.Any(family => family.IsAssignableFrom(type))).ToDictionary(type => type, _ => 0);
    readonly Dictionary<ModifierType, int> modifiers = Enum.GetValues<ModifierType>().ToDictionary(type => type, _ => 0);

    /// Heroes with abilities of all kinds fight each other.
    public static void Measure()
    {
        var coverage = new KindCoverage();
        for (var seed = 0; seed < Battles; seed++)
        {
            var heroes = new RandomHeroes(seed);
            // The random heroes' content must be in place before they gather. It is disposed after
            // the engine, at the end of the round.
            using var content = DataLoader.Replace(heroes.Content);
            var battle = heroes.Gather(new DefaultGameRandom(seed));
            using var engine = new BattleEngine(battle, new() { Automated = new RecklessPlayer(battle, seed) });
            engine.Run().GetAwaiter().GetResult();
            coverage.Add(battle);
        }
        coverage.Print();
    }

    void Add(BattleEngineUtils battle)
    {
        // Abilities count if they were used at least once. Conditions and modifiers of traits and
        // talents count by being owned, and those of statuses if the status is still there when
        // the battle is over.
        foreach (var fighter in battle.BattleInfo.localPlayerFullArmy.Concat(battle.BattleInfo.enemyPlayerStartingArmy).Select(character => character.ContextData))
        {
            foreach (var ability in fighter.AllCharacterAbilities.Concat(fighter.AllCharacterTraits).Where(ability => ability.Uses > 0)) Add(ability);
            foreach (var trait in fighter.AllCharacterTraits.Concat(fighter.AllCharacterTalents))
            {
                foreach (var condition in trait.BaseData.Conditions) kinds[condition.GetType()]++;
                foreach (var modifier in trait.BaseData.Modifiers) modifiers[modifier.ModifierType]++;
            }
            foreach (var status in fighter.CharacterStatuses)
                foreach (var modifier in status.BaseData.Modifiers) modifiers[modifier.ModifierType]++;
        }
    }

    void Print()
    {
        var idle = kinds.Where(kind => kind.Value == 0).Select(kind => kind.Key.Name).Concat(modifiers.Where(modifier => modifier.Value == 0).Select(modifier => $"{modifier.Key}")).Order().ToArray();
        Console.WriteLine($"{kinds.Count(kind => kind.Value > 0)} of {kinds.Count} kinds and {modifiers.Count(modifier => modifier.Value > 0)} of {modifiers.Count} modifiers were used"
            + (idle.Length == 0 ? "" : $"; not: {string.Join(", ", idle)}"));
    }

    /// <summary>
    /// Counts the parts an ability consists of, once per battle and owner, however often it was
    /// used. All its steps count, even one whose conditions weren't met.
    /// </summary>
    void Add(CharacterAbilityBase ability)
    {
        if (ability.Trigger is { } trigger) kinds[trigger.GetType()]++;
        foreach (var step in ability.Steps)
        {
            foreach (var condition in step.Conditions) kinds[condition.GetType()]++;
            foreach (var action in step.Actions)
            {
                kinds[action.GetType()]++;
                // Actions without a target selection are done here; the filter of a selection is
                // optional too.
                if (action is not ITargetSelectionStrategyHolder { TargetSelectionStrategy: { } strategy }) continue;
                kinds[strategy.GetType()]++;
                if (strategy.targetSelectionFilter is { } filter) kinds[filter.GetType()]++;
            }
        }
    }
}
