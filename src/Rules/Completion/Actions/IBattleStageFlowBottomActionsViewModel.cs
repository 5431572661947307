using Game.Battles;
using Game.Players;

namespace Game.Completion.Actions;

/// The row of buttons before and after a battle.
public interface IBattleStageFlowBottomActionsViewModel
{
    ButtonSlot Left { get; }
    ButtonSlot Center { get; }
    ButtonSlot Right { get; }

    ButtonData? LeftButtonData => Left.Data;
    ButtonData? CenterButtonData => Center.Data;
    ButtonData? RightButtonData => Right.Data;

    ButtonState AutoBattleButtonState { get; }

    /// What the auto button changes.
    PlayerBattleConfig? BattleConfig { get; }

    /// Only one of the buttons leads on.
    bool ShouldHideCloseButton { get; }

    QuickBattleToggleData? QuickBattleToggle { get; }
}
