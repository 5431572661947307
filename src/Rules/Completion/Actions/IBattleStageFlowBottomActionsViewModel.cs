using Game.Battles;
using Game.Players;

namespace Game.Completion.Actions;

/// The row of buttons before and after a battle.
public interface IBattleStageFlowBottomActionsViewModel
{
    CompletionButtonModel Left { get; }
    CompletionButtonModel Center { get; }
    CompletionButtonModel Right { get; }

    ButtonData? LeftButtonData => Left.Data;
    ButtonData? CenterButtonData => Center.Data;
    ButtonData? RightButtonData => Right.Data;

    ButtonState AutoBattleButtonState { get; }

    /// The settings that the auto-battle button changes.
    PlayerBattleConfig? BattleConfig { get; }

    /// True if the player can only continue with one of the buttons.
    bool ShouldHideCloseButton { get; }

    QuickBattleToggleData? QuickBattleToggle { get; }
}
