using Engine;
using Engine.Building;
using Engine.Input;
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

/// Abilities and traits side by side, and below them a few words on each; those of the one that is tapped come to the top.
public sealed class CharacterAbilitiesPanel : Component
{
    const float Width = 600, RowHeight = 92, NameHeight = 36, Gap = 12, FaceSize = 88, TraitShare = .82f;
    const int Seats = 8;

    [Inject] readonly IColorsLibrary colors = null!;

    readonly Dictionary<CharacterAbility, float> tops = [];

    public event Action<CharacterAbility>? OnAbilitySelected;

    public required AbilitySelectionPanel abilitiesPanel { get; init; }
    public required AbilitySelectionPanel traitsPanel { get; init; }
    public required Scroll descriptions { get; init; }

    /// 600 wide, and 216 high or more.
    public static CharacterAbilitiesPanel Build(IPlaced at)
    {
        var panel = at.Child("AbilitiesAndTraits").Center(Width, 216);
        return panel.Add(new CharacterAbilitiesPanel
        {
            abilitiesPanel = panel.Child("Room").AbilityPanel(Seats, FaceSize),
            traitsPanel = panel.Child("Room").AbilityPanel(Seats, FaceSize * TraitShare),
            descriptions = panel.Viewport().Tall(Width, top: RowHeight).Child("Descriptions").Scrolls().Get<Scroll>()!,
        });
    }

    public void Setup(ICharacter character, bool shouldShowLevels, bool shouldShowLevelsInTooltip)
    {
        var (abilities, traits) = (character.ContextData.AllCharacterAbilities, character.ContextData.AllCharacterTraits);
        Fill(abilitiesPanel, abilities, shouldShowLevels);
        Fill(traitsPanel, traits, withLevels: false);
        ShareRow(abilities.Count, traits.Count);
        Describe(abilities.Concat(traits));

        void Fill(AbilitySelectionPanel panel, IReadOnlyList<CharacterAbility> shown, bool withLevels)
            => panel.Init(character, selectedAbility: null, AbilitySelectionPanel.PanelType.ViewOnly, shouldShowAbilitiesIfLocked: true, forceReInit: true,
                specificAbilities: shown, shouldDisplayLevels: withLevels, shouldDisplayLevelsInTooltip: shouldShowLevelsInTooltip, shouldDisplayCounterOverlays: false);
    }

    protected override void OnCreate()
    {
        foreach (var item in abilitiesPanel.abilityItems.Concat(traitsPanel.abilityItems))
        {
            item.button.Clicked += () => ScrollTo(tops.GetValueOrDefault(item.Ability!));
            item.OnAbilitySelected += ability => OnAbilitySelected?.Invoke(ability);
        }
    }

    /// Where they are too many for the row, both kinds shrink alike.
    void ShareRow(int abilities, int traits)
    {
        var room = (Width - 2 * Gap) * abilities / Math.Max(abilities + traits * TraitShare, 1);
        abilitiesPanel.Object.Parent!.TopLeft(room, FaceSize);
        traitsPanel.Object.Parent!.TopRight(Width - 2 * Gap - room, FaceSize);
    }

    void Describe(IEnumerable<CharacterAbility> all)
    {
        var (list, y) = (descriptions.Object.Clear(), 0f);
        tops.Clear();
        foreach (var ability in all)
        {
            list.Text("", Letters.Strong(26)).Says(ability.LocalizedDisplayName).Aligned(Align.Start).AutoSize(18).Top(Width - 8, NameHeight, y: tops[ability] = y);
            var text = list.Text("", Letters.Body(22)).Says(TooltipPage.OnParchment(colors, ability.GetDescription(formatForTooltip: false))).Rich().Wrapped();
            text.Aligned(Align.Start, Align.Start).Top(Width - 8, text.Measure(Width - 8).Y + Gap, y: y + NameHeight);
            y += NameHeight + text.Object.Size.Y;
        }
        list.SizeDelta = new(0, y);
        ScrollTo(0);
    }

    void ScrollTo(float top)
    {
        descriptions.Stop();
        descriptions.Object.Position = new(0, Math.Min(top, Math.Max(0, descriptions.Object.Size.Y - descriptions.Object.Parent!.Size.Y)));
    }
}
