/*
 * Checks the decisions of the auto-battle and that battles can be repeated. Whole battles come
 * from TrialBattle.Fight, where the seed alone decides the course, and a fingerprint stands for
 * the result. Single decisions come from a board: Play without arguments prepares it, and Ask
 * returns what a character would do without doing it. An ability of null means that the character
 * prefers to use none.
 */
using Game.Battles;
using Game.Battles.Actions;
using Game.Battles.Automation;
using Game.Battles.Conditions;
using Game.Characters.Abilities;
using Xunit;

namespace Tests.Battles;

public class AutoBattleTests
{
    [Fact]
    public void Strong_heroes_win_three_waves()
    {
        // Many seeds are tried so that a victory doesn't depend on lucky rolls.
        for (var seed = 0; seed < 50; seed++) Assert.Equal(BattleInfoResult.Victory, TrialBattle.Fight(seed).BattleInfo.result);
    }

    /// All allies have full health, and no enemy is in reach.
    [Fact]
    public void Nobody_bleeds_for_nothing()
    {
        // The price of a tenth of the caster's health is paid by the first action, whether or not
        // the second one heals anybody.
        var transfusion = new CharacterAbilityBaseData
        {
            Id = "transfusion",
            DisplayName = "transfusion",
            Category = AbilityCategory.Support,
            TargetType = CharacterAbilityTargetType.Ally,
            RangeType = CharacterAbilityRangeType.Any,
            Steps = [new() { Actions = [new BattleAtomicActionChangeHealthSelf { healthMultiplier = -0.1f }, new BattleAtomicActionChangeHealth { targetSelectionStrategy = Board.Single }] }],
        };
        // Without movement A can't approach c to strike it, so the transfusion is the only thing
        // left to be tempted by.
        Assert.Null(new Board("AB......c", Board.Teach('A', transfusion)).Play().Ask('A', hasMovement: false).ability);
    }

    /// For example a powder keg, which the auto-battle doesn't attack without a reason.
    [Fact]
    public void Nobody_bleeds_for_a_blow_at_a_bystander()
    {
        var allIn = new CharacterAbilityBaseData
        {
            Id = "all in",
            DisplayName = "all in",
            TargetType = CharacterAbilityTargetType.Enemy,
            RangeType = CharacterAbilityRangeType.Unlimited,
            Steps = [new() { Actions = [new BattleAtomicActionChangeHealthSelf { healthMultiplier = -0.1f }, new BattleAtomicActionAttack { targetSelectionStrategy = Board.Single }] }],
        };
        // The ability replaces the others of A, and its range is unlimited. So null can't come
        // from a lack of reach or from a preference for another ability; it means that A declines
        // the blow.
        var board = new Board("A.b", (letter, plain) => letter == 'A'
            ? plain with { characterAbilities = [allIn] }
            : plain with { AutomationSchemaData = new() { Flags = [AutomationSchemaFlags.AvoidAsTarget] } });
        Assert.Null(board.Play().Ask('A', hasMovement: false).ability);
    }

    /// The attack is repeated after three steps. Here walk and charge are long enough only together.
    [Fact]
    public void Whoever_strikes_twice_after_three_steps_takes_a_run_up()
    {
        var strike = new BattleAtomicActionAttack { targetSelectionStrategy = Board.Single };
        var runUp = new CharacterAbilityBaseData
        {
            Id = "run-up",
            DisplayName = "run-up",
            TargetType = CharacterAbilityTargetType.Enemy,
            RangeType = CharacterAbilityRangeType.Unlimited,
            Steps =
            [
                new() { Actions = [new BattleAtomicActionMoveToTarget { targetSelectionStrategy = Board.Single }, strike] },
                new() { Conditions = [new BattleStepConditionStepsMovedDuringAction { steps = 3 }], Actions = [strike] },
            ],
        };
        // A stands next to b and steps back two tiles. The charge then covers two more, which
        // makes four steps and meets the condition. One tile back would give only 1 + 1 = 2 steps.
        // If no action is chosen, the count is null and the test fails too.
        Assert.Equal(2, new Board("..Ab", (_, plain) => plain with { characterAbilities = [runUp] }).Play().Ask('A').actionOption?.path?.Count);
    }

    /// A hash of battles. It changes with the rules: update it if that is intended.
    [Fact]
    public void The_rules_are_what_they_were() =>
        Assert.Equal("dfb67c6e2d7aaac0", $"{Enumerable.Range(0, 20).Aggregate(0ul, (hash, seed) => hash * 31 + TrialBattle.Fingerprint(TrialBattle.Fight(seed))):x}");

    /// Independent of battles that were simulated before or at the same time.
    [Fact]
    public void The_same_seed_gives_the_same_battle()
    {
        var alone = TrialBattle.Fingerprint(TrialBattle.Fight(7));
        // Even runs repeat seed 7 and must match the battle fought alone. Odd runs use seed 8 and
        // must differ, which proves that the fingerprint tells battles apart. Eight at a time
        // would expose state shared between battles.
        Parallel.For(0, 100, new() { MaxDegreeOfParallelism = 8 }, i => Assert.Equal(i % 2 == 0, TrialBattle.Fingerprint(TrialBattle.Fight(7 + i % 2)) == alone));
    }
}
