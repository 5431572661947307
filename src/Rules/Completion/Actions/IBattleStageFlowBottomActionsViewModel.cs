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

    /// The player's auto-battle settings for this game mode, which the auto-battle button changes. Null if the mode has none.
    PlayerBattleConfig? BattleConfig { get; }

    /// True if the player can only leave the result screen with one of its action buttons.
    bool ShouldHideCloseButton { get; }

    QuickBattleToggleData? QuickBattleToggle { get; }
}
