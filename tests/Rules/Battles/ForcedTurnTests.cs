using Game.Battles.Actions.Statuses;
using Game.Battles.Control;
using Game.Characters;
using Xunit;

namespace Tests.Battles;

/// A status decides what a character does.
public class ForcedTurnTests
{
    [Theory]
    [InlineData("A....\n.b...", ModifierType.RunFromEnemies, "walks to 4,0")]
    [InlineData("A#b", ModifierType.RunFromEnemies, "stays")]
    [InlineData("A...b", ModifierType.ForceDefaultAttackAbility, "stays")]
    [InlineData("A..Cb", ModifierType.ForceDefaultAttackAbility, "strikes C")]
    [InlineData("A..Cb", ModifierType.Provoke, "stays")]
    [InlineData("A...b", ModifierType.Provoke, "strikes A from 1,0")]
    public void Will_is_taken(string drawing, ModifierType modifier, string deed)
    {
        var board = new Board(drawing, (_, plain) => plain with { AbilityRange = 1, characterAbilities = [TrialBattle.Strike] });
        board.Play('A', 'b', new BattleAtomicActionApplyStatus { status = Board.Status("spell", modifier), duration = 3, targetSelectionStrategy = Board.Single });
        var input = board.Ask('b');
        Assert.Equal(deed, input == BattlePlayerAbilityInput.SKIP_CHARACTER_TURN_PLAYER_INPUT ? "stays"
            : input.ability == board['b'].MoveAbility ? $"walks to {input.actionOption!.targetPosition.X},{input.actionOption.targetPosition.Y}"
            : input.actionOption!.path is [.., var stand] ? $"strikes {input.actionOption.target!.DisplayName} from {stand.X},{stand.Y}"
            : $"strikes {input.actionOption.target!.DisplayName}");
    }
}
