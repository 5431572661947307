using Game.Battles;
using Game.Battles.Actions;
using Game.Battles.Automation;
using Game.Battles.Conditions;
using Game.Characters;
using Game.Characters.Abilities;
using Xunit;

namespace Tests.Battles;

public class AutoBattleTests
{
    [Fact]
    public void Strong_heroes_win_three_waves()
    {
        for (var seed = 0; seed < 50; seed++) Assert.Equal(BattleInfoResult.Victory, TrialBattle.Fight(seed).BattleInfo.result);
    }

    /// Nobody is wounded, and no enemy in reach.
    [Fact]
    public void Nobody_bleeds_for_nothing()
    {
        var transfusion = new CharacterAbilityBaseData
        {
            Id = "transfusion",
            DisplayName = "transfusion",
            Category = AbilityCategory.Support,
            TargetType = CharacterAbilityTargetType.Ally,
            RangeType = CharacterAbilityRangeType.Any,
            Steps = [new() { Actions = [new BattleAtomicActionChangeHealthSelf { healthMultiplier = -0.1f }, new BattleAtomicActionChangeHealth { targetSelectionStrategy = Board.Single }] }],
        };
        Assert.Null(new Board("AB......c", Board.Teach('A', transfusion)).Play().Ask('A', hasMovement: false).ability);
    }

    /// Such as a powder keg, which nobody strikes for its own sake.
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
        var board = new Board("A.b", (letter, plain) => letter == 'A'
            ? plain with { characterAbilities = [allIn] }
            : plain with { AutomationSchemaData = new() { Flags = [AutomationSchemaFlags.AvoidAsTarget] } });
        Assert.Null(board.Play().Ask('A', hasMovement: false).ability);
    }

    /// The walk and the charge make four steps, though neither does alone.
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
        Assert.Equal(2, new Board("..Ab", (_, plain) => plain with { characterAbilities = [runUp] }).Play().Ask('A').actionOption?.path?.Count);
    }

    /// Every step leads to where one more enemy could strike. Whoever was called goes there all the same, to stand in the way.
    [Theory]
    [InlineData(CharacterRole.Marksman, 10, false, "0,0")]
    [InlineData(CharacterRole.Marksman, 10, true, "3,0")]
    [InlineData(CharacterRole.Marksman, 1, false, "3,0")]
    [InlineData(CharacterRole.Protector, 10, false, "3,0")]
    public void Who_is_much_stronger_lets_the_enemies_come(CharacterRole role, float strength, bool isCalled, string place)
    {
        var board = new Board("A.....bcd", (letter, plain) => letter == 'A' ? plain with { Role = role, health = plain.health * strength, attack = plain.attack * strength } : plain);
        board.Play();
        if (isCalled) board.Battle.BattleState.AddSpawnedCharacter(board['A'], board['A']);
        var goal = board.Ask('A').actionOption?.targetPosition ?? new(0, 0);
        Assert.Equal(place, $"{goal.X},{goal.Y}");
    }

    [Fact]
    public void Nobody_waits_for_ever() => Assert.Equal(BattleInfoResult.Victory,
        new Board("A.....b", (letter, plain) => letter == 'A' ? plain with { health = 10_000, attack = 1000 } : plain with { MovementRange = 0, AbilityRange = 5 }).Fight());

    /// Another number means another rule: whoever changes it says so.
    [Fact]
    public void The_rules_are_what_they_were() =>
        Assert.Equal("dfb67c6e2d7aaac0", $"{Enumerable.Range(0, 20).Aggregate(0ul, (hash, seed) => hash * 31 + TrialBattle.Fingerprint(TrialBattle.Fight(seed))):x}");

    /// Whatever was fought before or beside it.
    [Fact]
    public void The_same_seed_gives_the_same_battle()
    {
        var alone = TrialBattle.Fingerprint(TrialBattle.Fight(7));
        Parallel.For(0, 100, new() { MaxDegreeOfParallelism = 8 }, i => Assert.Equal(i % 2 == 0, TrialBattle.Fingerprint(TrialBattle.Fight(7 + i % 2)) == alone));
    }
}
