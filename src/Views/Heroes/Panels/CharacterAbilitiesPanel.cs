using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Battles.Hud.Abilities;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.StaticData.Colors;
using Game.Wording.Abilities;
using Infrastructure.Wiring;

namespace Game.Heroes.Panels;

/// Abilities and traits side by side, and below them a few words on the one that was tapped last.
public sealed class CharacterAbilitiesPanel : Component
{
    [Inject] readonly IColorsLibrary colors = null!;

    public event Action<CharacterAbility>? OnAbilitySelected;

    public required AbilitySelectionPanel abilitiesPanel { get; init; }
    public required AbilitySelectionPanel traitsPanel { get; init; }
    public required Label abilityName { get; init; }
    public required Label abilityText { get; init; }

    /// 600 wide and 216 high.
    public static CharacterAbilitiesPanel Build(IPlaced at)
    {
        var panel = at.Child("AbilitiesAndTraits").Center(600, 216);
        return panel.Add(new CharacterAbilitiesPanel
        {
            abilitiesPanel = panel.Child("Room").TopLeft(410, 100).AbilityPanel(slots: 6, size: 100),
            traitsPanel = panel.Child("Room").TopRight(176, 100).AbilityPanel(slots: 4, size: 82),
            abilityName = panel.Text("", Letters.Strong(27)).Aligned(Align.Start).AutoSize(18).TopLeft(592, 38, x: 4, y: 108),
            abilityText = panel.Text("", Letters.Body(22)).Rich().Aligned(Align.Start, Align.Start).Wrapped().AutoSize(17).Shortened().TopLeft(592, 70, x: 4, y: 144),
        });
    }

    public void Setup(ICharacter character, bool shouldShowLevels, bool shouldShowLevelsInTooltip)
    {
        var (abilities, traits) = (character.ContextData.AllCharacterAbilities, character.ContextData.AllCharacterTraits);
        Fill(abilitiesPanel, abilities, shouldShowLevels);
        Fill(traitsPanel, traits, withLevels: false);
        Tell(abilities.Concat(traits).FirstOrDefault());

        void Fill(AbilitySelectionPanel panel, IReadOnlyList<CharacterAbility> shown, bool withLevels)
            => panel.Init(character, selectedAbility: null, AbilitySelectionPanel.PanelType.ViewOnly, shouldShowAbilitiesIfLocked: true, forceReInit: true,
                specificAbilities: shown, shouldDisplayLevels: withLevels, shouldDisplayLevelsInTooltip: shouldShowLevelsInTooltip, shouldDisplayCounterOverlays: false);
    }

    protected override void OnCreate()
    {
        foreach (var item in abilitiesPanel.abilityItems.Concat(traitsPanel.abilityItems))
        {
            item.button.Clicked += () => Tell(item.Ability);
            item.OnAbilitySelected += ability => OnAbilitySelected?.Invoke(ability);
        }
    }

    void Tell(CharacterAbility? ability)
    {
        abilityName.Text = ability?.LocalizedDisplayName ?? "";
        abilityText.Says(TooltipPage.OnParchment(colors, ability?.GetDescription(formatForTooltip: false) ?? "")).Rich();
    }
}
