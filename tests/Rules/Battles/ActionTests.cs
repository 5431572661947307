/*
 * Plays single abilities on small boards and checks shields, attacks, cooldowns and health
 * afterwards. A board is drawn as text: upper-case letters are one side, lower-case letters the
 * other, and a dot is an empty tile. Board.Ability wraps actions into an ability, and Play carries
 * out the given uses in order, each with its actor, ability and target. Characters have 1000
 * health unless a test changes that, which explains the expected numbers.
 */
using Game.Battles.Actions;
using Game.Battles.Actions.Shields;
using Game.Battles.Conditions;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Xunit;

namespace Tests.Battles;

public class ActionTests
{
    static readonly BattleAtomicActionAttack strike = new() { targetSelectionStrategy = Board.Single };

    static BattleAtomicActionAddShields Protect(int shields) => new() { shieldsToAdd = shields, targetSelectionStrategy = Board.Single };

    /// A character can have five shields. Shields that a thief can't take are lost.
    [Fact]
    public void Shields_are_given_stolen_and_broken()
    {
        var steal = Board.Ability(new BattleAtomicActionStealShields { shieldsToSteal = 3, targetSelectionStrategy = Board.Single });
        // A gets 4 shields, and b gets 5 of the 9. The theft leaves b with 2 and would give A 7,
        // but A stops at 5. The strike then breaks one of them, so A ends with 4.
        var board = new Board("A.b").Play(('A', Board.Ability(Protect(4)), 'A'), ('b', Board.Ability(Protect(9)), 'b'), ('A', steal, 'b'), ('b', Board.Ability(strike), 'A'));
        Assert.Equal((4, 2), (board['A'].CurrShields, board['b'].CurrShields));
    }

    /// Two characters who retaliate against each other stop after one attack each.
    [Fact]
    public void Whoever_is_struck_strikes_back_once()
    {
        // Both characters learn the riposte and keep their other abilities, so a chain without end
        // would be possible if nothing stopped it.
        var board = new Board("Ab", (letter, plain) => plain with
        {
            characterAbilities =
            [
                .. plain.characterAbilities!,
                new()
                {
                    Id = "riposte",
                    DisplayName = "riposte",
                    newTrigger = new BattleTriggerOnAttackedByEnemy(),
                    RangeType = CharacterAbilityRangeType.Self,
                    Steps = [new() { Actions = [new BattleAtomicActionRetaliate()] }],
                },
            ],
        });
        board.Play(('A', Board.Ability(strike), 'b'));
        // A strikes, b strikes back, and A answers that once, which makes two attacks for A and
        // one for b. The next answer by b no longer happens.
        Assert.Equal((1, 2), (board.StatsOf('b').AttacksMade, board.StatsOf('A').AttacksMade));
    }

    /// The reaction requires a charge before the attack. It can be used once, also by an attack without a charge.
    [Theory]
    [InlineData(true, 1), InlineData(false, 0)]
    public void A_reaction_knows_the_action_that_set_it_off(bool isChargeFirst, int shields)
    {
        var afterRun = new CharacterAbilityBaseData
        {
            Id = "after-run",
            DisplayName = "after-run",
            newTrigger = new BattleTriggerOnAttackedAnEnemy(),
            MaxUses = 1,
            Steps =
            [
                new()
                {
                    // The steps are counted within the action that set off the reaction, so a
                    // charge in another action doesn't help.
                    Conditions = [new BattleStepConditionStepsMovedDuringAction { steps = 3 }],
                    Actions = [new BattleAtomicActionAddShields { targetSelectionStrategy = Board.Self }],
                },
            ],
        };
        // The move must come before the strike, because the strike sets off the reaction and the
        // steps have to be counted by then.
        var charge = Board.Ability(new BattleAtomicActionMoveToTarget { targetSelectionStrategy = Board.Single }, strike);
        // There are three empty tiles between A and b, so the first charge is exactly three steps
        // long. If the plain strike comes first, it uses up the only use without meeting the
        // condition, and the charge after it gives no shield. If the charge comes first, the
        // second one starts next to b and has no way to go.
        var board = new Board("A...b", Board.Teach('A', afterRun)).Play(('A', isChargeFirst ? charge : Board.Ability(strike), 'b'), ('A', charge, 'b'));
        Assert.Equal(shields, board['A'].CurrShields);
    }

    [Fact]
    public void Cooldowns_are_lengthened_and_shortened()
    {
        var special = new CharacterAbilityBaseData { Id = "special", DisplayName = "special", Cooldown = 4, StartWithCooldown = true, Steps = [] };
        // It differs from the special ability only in HardCooldown, so different results come from
        // that flag.
        var hard = new CharacterAbilityBaseData { Id = "hard", DisplayName = "hard", Cooldown = 4, HardCooldown = true, StartWithCooldown = true, Steps = [] };
        var hasten = new BattleAtomicActionResetAbilitiesCooldown { resetType = AtomicActionParamsCooldownResetType.SingleTurn, targetSelectionStrategy = Board.Single };
        var delay = new BattleAtomicActionMaxAbilitiesCooldown { targetSelectionStrategy = Board.Single };

        var board = new Board("A.b", (_, plain) => plain with { characterAbilities = [.. plain.characterAbilities!, special, hard] });
        board.Play(('A', Board.Ability(hasten, hasten), 'b'));
        // The first ability is the plain one, which has no cooldown running. Two times a single
        // turn shortens 4 to 2, while the hard cooldown stays at 4.
        Assert.Equal([0, 2, 4], board['b'].ContextData.CharacterAbilities.Select(ability => ability.CurrentCooldown));

        board = new Board("A.b", (_, plain) => plain with { characterAbilities = [.. plain.characterAbilities!, special, hard] });
        board.Play(('A', Board.Ability(hasten, hasten, delay), 'b'));
        // The delay puts the shortened cooldown back to its full 4 turns instead of adding to what
        // is left. The plain ability stays ready.
        Assert.Equal([0, 4, 4], board['b'].ContextData.CharacterAbilities.Select(ability => ability.CurrentCooldown));
    }

    [Fact]
    public void Health_can_be_paid_with()
    {
        var board = new Board("A.b").Play('A', 'b', new BattleAtomicActionChangeHealthSelf { healthMultiplier = -.25f },
            new BattleAtomicActionChangeMaxHealth { healthMultiplier = -.3f, targetSelectionStrategy = Board.Single });
        // A pays a quarter of 1000 and keeps 750. The maximum of b falls by 30 % to 700, and its
        // current health can't stay above that.
        Assert.Equal((750, 700, 700), (board['A'].CurrHealth, board['b'].CurrHealth, board['b'].MaxHealth));

        // The percentage refers to the whole maximum health, including its bonuses.
        board = new Board("A.b", (_, plain) => plain with { characterTraits = [new() { Modifiers = Board.Modifiers("ModifyMaxHealth * 400") }] });
        board.Play('A', 'b', new BattleAtomicActionChangeMaxHealth { healthMultiplier = -.3f, targetSelectionStrategy = Board.Single });
        // The maximum is 1000 * 400 = 400,000, and 70 % of it is left. Taking 30 % of the base
        // health alone would leave 399,700.
        Assert.Equal((280_000, 280_000), (board['b'].CurrHealth, board['b'].MaxHealth));
    }

    [Theory]
    [InlineData(CharacterTypes.CharacterTypeHero, 700)]
    [InlineData(CharacterTypes.CharacterTypeBoss, 850)]
    public void Only_a_boss_is_protected_from_losing_maximum_health(CharacterTypes type, int left)
    {
        // The modifier halves the loss for a boss only: 30 % becomes 15 %, which leaves 850. A
        // hero with the same trait loses the full 30 %.
        var board = new Board("A.b", (_, plain) => plain with { type = type, characterTraits = [new() { Modifiers = Board.Modifiers("ModifyDotDamageTakenMultiplier * 0.5") }] });
        board.Play('A', 'b', new BattleAtomicActionChangeMaxHealth { healthMultiplier = -.3f, targetSelectionStrategy = Board.Single });
        Assert.Equal(left, board['b'].MaxHealth);
    }
}
