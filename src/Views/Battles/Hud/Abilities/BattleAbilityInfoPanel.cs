/*
 * Fills a panel with the facts and a brief description of one ability, and keeps an arrow below at
 * that ability's button. Init looks up the button in the picker, so the picker must already show
 * the ability; otherwise the panel hides itself. The found button is kept for LateUpdate, which
 * aligns the arrow, and for the click that opens the full tooltip.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters.Abilities;
using Game.Screens.Tooltips;
using Game.Wording.Abilities;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Abilities;

/// Describes the selected ability: its target, hits, cooldown and, as far as there is room, its effect. An arrow points at the ability's button; a click
/// shows the full description.
public sealed class BattleAbilityInfoPanel : Component, ILateUpdate
{
    [Inject] readonly IInfoTooltipManager infoTooltipManager = null!;
    [Inject] readonly IAbilitiesTooltipProvider abilitiesTooltipProvider = null!;
    AbilitySelectionItem? abilityItem;
    /// <summary>
    /// Only affects this panel's tooltip. The buttons of the picker follow the switch in
    /// AbilitySelectionPanel.
    /// </summary>
    bool isTooltipDisabled;

    public required AbilitySelectionPanel abilitySelectionPanel { get; init; }
    public required Button panelButton { get; init; }
    public required SceneObject bottomArrow { get; init; }
    public required Label titleText { get; init; }
    public required (SpriteGraphic Icon, Label Text) target { get; init; }
    public required (SpriteGraphic Icon, Label Text) hits { get; init; }
    public required (SpriteGraphic Icon, Label Text) cooldown { get; init; }
    public required Label actionText { get; init; }

    public void Init(CharacterAbility? ability)
    {
        abilityItem = ability == null ? null : abilitySelectionPanel.GetAbilityItem(ability);
        // Past this line the ability can't be null, because a button was found for it.
        if (!Object.SetActiveState(abilityItem != null)) return;
        var stats = abilitiesTooltipProvider.GetAbilityStats(ability!, shortVersion: true);
        titleText.Text = ability!.LocalizedDisplayName;
        // Fits the label to its new text, so this must follow the assignment. The facts share a
        // row, and a stale width would misplace those after it.
        titleText.Object.SizeDelta = titleText.Preferred;
        if (stats.TargetSprite is { } sprite) target.Icon.Show(sprite);
        // Without a sprite the target is left out altogether, even if there is a text for it.
        Show(target, stats.TargetSprite == null ? "" : stats.TargetText);
        Show(hits, stats.HitsText);
        Show(cooldown, stats.TurnsText);
        // Line breaks become spaces, so that the little room is filled with text.
        actionText.Text = ability.GetDescription(formatForTooltip: false, isBrief: true).ReplaceLineEndings(" ");
    }

    public void ToggleTooltips(bool shouldEnable) => isTooltipDisabled = !shouldEnable;

    /// Moves the panel's arrow to the button of the ability that the panel describes. The button's position isn't known earlier.
    public void LateUpdate()
    {
        if (abilityItem != null) bottomArrow.Move(x: bottomArrow.PlaceOf(abilityItem).X);
    }

    protected override void OnCreate() => panelButton.Clicked += ShowTooltip;

    static void Show((SpriteGraphic Icon, Label Text) fact, string text)
    {
        // An empty text hides its icon too, so that the row has no icon without a value.
        fact.Icon.Object.SetActive(fact.Text.Object.SetActiveState(text != ""));
        fact.Text.Text = text;
        fact.Text.Object.SizeDelta = fact.Text.Preferred;
    }

    void ShowTooltip()
    {
        // Takes the ability from the button at the time of the click, so it matches what the
        // button shows then.
        if (!isTooltipDisabled && abilityItem?.Ability is { } ability)
            infoTooltipManager.ShowTooltipUsingPayload(abilitiesTooltipProvider.GetAbilityTooltipPayload(ability, Object, shouldDisplayTooltipLevels: false));
    }
}
