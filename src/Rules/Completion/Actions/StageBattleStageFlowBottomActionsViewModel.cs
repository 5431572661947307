/*
 * Holds the row's three button positions and the settings that its creator chooses with init. The
 * constructor wraps the data of each position in a CompletionButtonModel, even if it is null.
 * Left, Center and Right are therefore never null themselves; an empty position is recognized by
 * its Data being null.
 */
using Game.Battles;
using Game.Players;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Completion.Actions;

public sealed class StageBattleStageFlowBottomActionsViewModel(ButtonData? left = null, ButtonData? center = null, ButtonData? right = null)
    : IBattleStageFlowBottomActionsViewModel
{
    public CompletionButtonModel Left { get; } = new(left);
    public CompletionButtonModel Center { get; } = new(center);
    public CompletionButtonModel Right { get; } = new(right);

    public ButtonState AutoBattleButtonState { get; init; }
    public PlayerBattleConfig? BattleConfig { get; init; }
    public bool ShouldHideCloseButton { get; init; }
    public QuickBattleToggleData? QuickBattleToggle { get; init; }

    /// Creates the buttons below a battle's result with a single one, "Continue", which closes the screen.
    public static StageBattleStageFlowBottomActionsViewModel Continue() =>
        new(left: new("Continue".Translate(), ColorPreset: ButtonColorPreset.Positive) { ShouldClickCloseScreen = true }) { ShouldHideCloseButton = true };
}
