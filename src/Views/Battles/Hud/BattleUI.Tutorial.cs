/*
 * Gives tutorials their access to the battle's HUD: it wraps buttons as click targets, switches
 * tooltips, camera panning and blocking on or off, and points the tutorial hand. The hand belongs
 * to the board's visuals and is taken from them on injection, so ShowTutorialHand can only be used
 * after that.
 */
using Engine;
using Engine.Building;
using Game.Battles.Board;
using Game.Tutorials;
using Infrastructure.Wiring;

namespace Game.Battles.Hud;

/// The part of the battle's HUD that tutorials use to highlight some elements and to block others.
partial class BattleUI
{
    TutorialHandContainer tutorialHand = null!;

    public ITutorialClickTarget AutoBattleButton => new HudButtonTutorialTarget(autoBattleButton.ToggleButton);
    public ITutorialClickTarget ClassDiagramPanel => new HudButtonTutorialTarget(classDiagramPanel);
    public ITutorialClickTarget SkipButton => new HudButtonTutorialTarget(battleBottomContainer.SkipButton);

    [Inject]
    public void Construct(BattleMapVisuals visuals) => tutorialHand = visuals.tutorialHandContainer;

    public ITutorialClickTarget? GetAbilityItemAtIndex(int index) => abilitySelectionPanel.GetItemAtIndex(index);
    public ITutorialClickTarget? GetCharacterInfoAbilityItemAtIndex(int index) => BattleCharacterInfoPanel.GetCharacterInfoAbilityItemAtIndex(index);
    public void ToggleCharacterInfoPanelBlockingUi(bool isBlocked) => BattleCharacterInfoPanel.ToggleTutorialBlockingUI(isBlocked);
    /// <summary>
    /// The controller stores the opposite flag, so the value is inverted.
    /// </summary>
    public void ToggleCameraPanEnabled(bool shouldEnable) => battleCameraController.IsPanDisabled = !shouldEnable;
    public void DismissTooltips() => tooltipManager.DismissTooltip();

    public void ToggleAbilityPickerTooltips(bool shouldEnable)
    {
        abilitySelectionPanel.ToggleTooltips(shouldEnable);
        abilityInfoPanel.ToggleTooltips(shouldEnable);
    }

    /// Points the tutorial hand at a control. Shows the control if it is hidden in this type of battle.
    public void ShowTutorialHand(ITutorialClickTarget control, HandPositions handPosition, Action? onClicked = null)
    {
        // A target must also be a scene element, otherwise this cast throws.
        var target = (ISceneElement)control;
        // Climbs from the control and switches on its ancestors up to the first active one,
        // because a control under an inactive parent would stay hidden.
        for (var o = target.Object; o is { IsActive: false }; o = o.Parent) o.SetActive(true);
        // Controls that were just switched on need their place before the hand is pointed at them.
        Object.LayOutNow();
        // With a callback, the blocking background receives it and shows the hand as well.
        if (onClicked == null) tutorialHand.ShowTutorialHand(target, handPosition);
        else tutorialHand.SetupBlockingBg(onClicked, showHand: true, target, handPosition);
    }
}
