using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Characters.Abilities;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Wording.Abilities;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Abilities;

/// What the chosen ability does, as far as a line can tell, which points at its button. A tap tells the rest.
public sealed class BattleAbilityInfoPanel : Component, ILateUpdate
{
    [Inject] readonly IInfoTooltipManager infoTooltipManager = null!;
    [Inject] readonly IAbilitiesTooltipProvider abilitiesTooltipProvider = null!;
    AbilitySelectionItem? abilityItem;
    bool isTooltipDisabled;

    public required AbilitySelectionPanel abilitySelectionPanel { get; init; }
    public required Button panelButton { get; init; }
    public required SceneObject bottomArrow { get; init; }
    public required Label text { get; init; }

    public void Init(CharacterAbility? ability)
    {
        abilityItem = ability == null ? null : abilitySelectionPanel.GetAbilityItem(ability);
        if (!Object.SetActiveState(abilityItem != null)) return;
        var deed = ability!.GetDescription(formatForTooltip: false, isBrief: true).ReplaceLineEndings(" ");
        text.RichText = $"{Markup.Literal($"{ability!.LocalizedDisplayName}").WithHTMLColor(Palette.Cream)}  {Markup.Literal(deed)}";
    }

    public void ToggleTooltips(bool shouldEnable) => isTooltipDisabled = !shouldEnable;

    /// The buttons find their places later than this panel its words.
    public void LateUpdate()
    {
        if (abilityItem != null) bottomArrow.Move(x: bottomArrow.PlaceOf(abilityItem).X);
    }

    protected override void OnCreate() => panelButton.Clicked += ShowTooltip;

    void ShowTooltip()
    {
        if (!isTooltipDisabled && abilityItem?.Ability is { } ability)
            infoTooltipManager.ShowTooltipUsingPayload(abilitiesTooltipProvider.GetAbilityTooltipPayload(ability, Object, shouldDisplayTooltipLevels: false));
    }
}
