/*
 * Lists the abilities and traits of a character and describes the selected one below them. Setup
 * fills both icon panels, selects the first entry and resets arrangedHeight, so that the next
 * Update arranges the icons for the panel's current height. Update repeats this whenever the
 * height changes, and then describes the same ability again, since the font size depends on the
 * remaining room. A click on an icon goes to Explain, while the items' own selection event is
 * passed on through OnAbilitySelected.
 */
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

/// The abilities and traits of a character, with a description of the selected one.
public sealed class CharacterAbilitiesPanel : Component, IUpdate
{
    /// <summary>
    /// TraitShare is the size of a trait relative to an ability, 88 / 108 or about 0.81, and keeps
    /// this ratio when both share a row.
    /// </summary>
    const float Width = 600, NameHeight = 42, Gap = 14, FaceSize = 108, TraitSize = 88, TraitShare = TraitSize / FaceSize;

    /// The size of the ability icons in panels that are too low for two rows, and the minimum height for two rows.
    const float LowFaceSize = 88, MinForTwoRows = 330;
    const int SlotCount = 8, TextSize = 25, MinTextSize = 20;

    [Inject] readonly IColorsLibrary colors = null!;

    (int Abilities, int Traits) counts;
    /// <summary>
    /// The panel height for which the items were last arranged. Setup sets it to 0 to force a new
    /// arrangement, as the number of items may have changed.
    /// </summary>
    float arrangedHeight;
    /// <summary>
    /// The ability described at the moment, kept so that Update can describe it again after a
    /// change of height. Null if the character has neither abilities nor traits.
    /// </summary>
    CharacterAbility? explained;

    IEnumerable<AbilitySelectionItem> Items => abilitiesPanel.abilityItems.Concat(traitsPanel.abilityItems);

    public event Action<CharacterAbility>? OnAbilitySelected;

    public required AbilitySelectionPanel abilitiesPanel { get; init; }
    public required AbilitySelectionPanel traitsPanel { get; init; }
    public required Scroll descriptions { get; init; }

    public static CharacterAbilitiesPanel Build(ISceneElement parent)
    {
        var panel = parent.Child("AbilitiesAndTraits").Center(Width, 216);
        return panel.Add(new CharacterAbilitiesPanel
        {
            abilitiesPanel = panel.Child("Room").AbilityPanel(SlotCount, FaceSize),
            traitsPanel = panel.Child("Room").AbilityPanel(SlotCount, TraitSize),
            descriptions = panel.Viewport().FullHeight(Width, top: LowFaceSize + Gap).Child("Descriptions").Scrolls().Get<Scroll>()!,
        });
    }

    public void Setup(ICharacter character, bool shouldShowLevels, bool shouldShowLevelsInTooltip)
    {
        var (abilities, traits) = (character.ContextData.AllCharacterAbilities, character.ContextData.AllCharacterTraits);
        Fill(abilitiesPanel, abilities, shouldShowLevels);
        Fill(traitsPanel, traits, withLevels: false);
        (counts, arrangedHeight) = ((abilities.Count, traits.Count), 0);
        // Abilities come first, so a trait is only selected at the start if there are no
        // abilities.
        Explain(abilities.Concat(traits).FirstOrDefault());

        void Fill(AbilitySelectionPanel panel, IReadOnlyList<CharacterAbility> shown, bool withLevels)
            => panel.Init(character, selectedAbility: null, AbilitySelectionPanel.PanelType.ViewOnly, shouldShowAbilitiesIfLocked: true, forceReInit: true,
                specificAbilities: shown, shouldDisplayLevels: withLevels,
                shouldDisplayLevelsInTooltip: shouldShowLevelsInTooltip, shouldDisplayCounterOverlays: false);
    }

    public void Update()
    {
        if (arrangedHeight == Object.Size.Y) return;
        arrangedHeight = Object.Size.Y;
        Arrange();
        Explain(explained);
    }

    protected override void OnCreate()
    {
        foreach (var item in Items)
        {
            item.button.Clicked += () => Explain(item.Ability);
            item.OnAbilitySelected += ability => OnAbilitySelected?.Invoke(ability);
        }
    }

    /// Arranges abilities and traits in one or two rows. If one row isn't wide enough, all items are scaled down equally.
    void Arrange()
    {
        // Two rows need 108 + 14 + 88 + 14 = 224, which leaves at least 106 for the description at
        // the minimum height of 330. Without traits, one row is enough at any height.
        var hasTwoRows = arrangedHeight >= MinForTwoRows && counts.Traits > 0;
        var height = arrangedHeight >= MinForTwoRows ? FaceSize : LowFaceSize;
        // In a single row, the width without the space between the groups is divided by the number
        // of items, with a trait counting as about 0.81 of an ability. For 4 abilities and 2
        // traits, the abilities get 572 * 4 / 5.63, about 406, and the traits the other 166, so an
        // ability has about 102 and a trait 83. Math.Max avoids a division by zero if there are no
        // items.
        var room = hasTwoRows ? Width : (Width - 2 * Gap) * counts.Abilities / Math.Max(counts.Abilities + counts.Traits * TraitShare, 1);
        abilitiesPanel.Object.Parent!.TopLeft(room, height);
        // Beside the abilities, the traits are lower and centred vertically: at a height of 88
        // they are about 72 high and start 8 further down.
        if (hasTwoRows) traitsPanel.Object.Parent!.TopLeft(Width, TraitSize, y: height + Gap);
        else traitsPanel.Object.Parent!.TopRight(Width - 2 * Gap - room, height * TraitShare, y: height * (1 - TraitShare) / 2);
        descriptions.Object.Parent!.FullHeight(Width, top: height + Gap + (hasTwoRows ? TraitSize + Gap : 0));
    }

    /// Shows the description of an ability. Long texts use a smaller font.
    void Explain(CharacterAbility? chosen)
    {
        explained = chosen;
        foreach (var item in Items.Where(item => item.Object.ActiveSelf)) item.SetSelected(item.Ability == chosen);
        var list = descriptions.Object.Clear();
        // Stops the scrolling and resets the position, so that a new description starts at its top
        // even if the previous one was scrolled.
        descriptions.Stop();
        (list.Position, list.SizeDelta) = (default, default);
        if (chosen == null) return;
        list.Text("", TextStyles.Strong(30)).Says(chosen.LocalizedDisplayName).Aligned(Align.Start).AutoSize(18).Top(Width - 8, NameHeight);
        var text = list.Text("", TextStyles.Body(TextSize)).Says(TooltipCardBuilder.OnParchment(colors, chosen.GetDescription(formatForTooltip: false)))
            .Rich().Wrapped();
        var room = descriptions.Object.Parent!.Size.Y - NameHeight - Gap;
        // The text already has size 25, so the loop starts at 24 and stops at the first size that
        // fits, or at 20. A text that is still too high then has to be scrolled.
        for (var size = TextSize - 1; size >= MinTextSize && text.Measure(Width - 8).Y > room; size--) text.Style = TextStyles.Body(size);
        text.Aligned(Align.Start, Align.Start).Top(Width - 8, text.Measure(Width - 8).Y + Gap, y: NameHeight);
        // The height of the content, name and text together, which the scroll area needs as the
        // list's size.
        list.SizeDelta = new(0, NameHeight + text.Object.Size.Y);
    }
}
