/*
 * Checks what the automation decides for a character that a status controls, and which conditions
 * its decisions can rest on. The first theory lets A put a status on b, asks the board for b's
 * next input and turns it into a short text. The second sets up health and the acting character by
 * hand, then puts all questions to the same utils.
 */
using Game.Battles.Actions.Statuses;
using Game.Battles.Automation;
using Game.Battles.Control;
using Game.Characters;
using Xunit;

namespace Tests.Battles;

/// Tests for statuses that control a character.
public class ForcedTurnTests
{
    /// Conditions: can heal, is weak, is strong, has allies, has minions.
    static readonly AutomatedBattleActionCondition[] questions =
    [
        new AutomatedBattleActionConditionHasAllyToHeal(), new AutomatedBattleActionConditionHasHealthLessThan(50), new AutomatedBattleActionConditionHasHealthEqualsOrGreaterThan(50),
        new AutomatedBattleActionConditionHasLiveAllies(), new AutomatedBattleActionConditionHasLiveMinions(),
    ];

    /// <summary>
    /// Running leads to 4,0 because it is the tile furthest from A, five steps away. The forced
    /// default attack takes whoever is in reach but doesn't walk. A provoked character walks, but
    /// only to strike the provoker: with C in the way it stays, although C is in reach.
    /// </summary>
    [Theory]
    [InlineData("A....\n.b...", ModifierType.RunFromEnemies, "walks to 4,0")]
    [InlineData("A#b", ModifierType.RunFromEnemies, "stays")]
    [InlineData("A...b", ModifierType.ForceDefaultAttackAbility, "stays")]
    [InlineData("A..Cb", ModifierType.ForceDefaultAttackAbility, "strikes C")]
    [InlineData("A..Cb", ModifierType.Provoke, "stays")]
    [InlineData("A...b", ModifierType.Provoke, "strikes A from 1,0")]
    public void Will_is_taken(string drawing, ModifierType modifier, string action)
    {
        var board = new Board(drawing, (_, plain) => plain with { AbilityRange = 1, characterAbilities = [TrialBattle.Strike] });
        board.Play('A', 'b', new BattleAtomicActionApplyStatus { status = Board.Status("spell", modifier), duration = 3, targetSelectionStrategy = Board.Single });
        var input = board.Ask('b');
        // The order matters: a skipped turn has no option to read, and a plain move has no target.
        // A path that isn't empty ends where the attacker will stand; without one it strikes from
        // its present tile.
        Assert.Equal(action, input == BattlePlayerAbilityInput.SKIP_CHARACTER_TURN_PLAYER_INPUT ? "stays"
            : input.ability == board['b'].MoveAbility ? $"walks to {input.actionOption!.targetPosition.X},{input.actionOption.targetPosition.Y}"
            : input.actionOption!.path is [.., var standPosition] ? $"strikes {input.actionOption.target!.DisplayName} from {standPosition.X},{standPosition.Y}"
            : $"strikes {input.actionOption.target!.DisplayName}");
    }

    /// <summary>
    /// The answers follow the order of the questions. Half health counts as strong: 500 of 1000 is
    /// not below 50 percent, 499 is. The acting character is not its own ally to heal, so a weak A
    /// gives true for C but false for itself.
    /// </summary>
    [Theory]
    [InlineData("A.C.b", 'A', 500, false, false, true, true, false)]
    [InlineData("A.C.b", 'C', 499, true, false, true, true, false)]
    [InlineData("A.M.b", 'A', 499, false, true, false, true, true)]
    [InlineData("A...b", 'A', 1000, false, false, true, false, false)]
    public void A_decision_may_depend_on_who_is_there(string drawing, char acting, int healthOfA, params bool[] answers)
    {
        var board = new Board(drawing, (letter, plain) => letter == 'M' ? plain with { type = CharacterTypes.CharacterTypeMinion } : plain).Play();
        board['A'].CurrHealth = healthOfA;
        board.Battle.BattleState.ActingCharacter = board[acting];
        var utils = new AutomatedBattleActionUtils(board.Battle);
        Assert.Equal(answers, questions.Select(question => question.CheckCondition(utils)));
    }
}
