/*
 * Shows an icon, an optional small icon at its corner and a short text about a character, and
 * opens a tooltip on a click. The base class builds the chip and handles updates and clicks;
 * subclasses only supply the content in Describe and the tooltip in Explain. SetupUI must be
 * called before a click has any effect.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Heroes.Panels;

/// An icon with a short text about a character, such as his class. A click explains it.
public abstract class CharacterInfoChip : Component
{
    readonly SpriteGraphic iconGraphic, corner;
    readonly Label label;
    /// <summary>
    /// The character of the last SetupUI. Null before that, in which case clicks are ignored.
    /// </summary>
    ICharacter? shown;

    protected CharacterInfoChip(ISceneElement parent)
    {
        var chip = parent.Chip("star", "", out iconGraphic, out label);
        corner = iconGraphic.Icon("star", 19).Move(x: 11, y: -10);
        chip.Clickable().Clicked += () =>
        {
            if (shown is not null) Explain(shown, iconGraphic.Picture, iconGraphic.Object);
        };
        // The component adds itself to the chip's object, so callers only have to construct it
        // with a parent and needn't add it anywhere.
        chip.Object.Add(this);
    }

    [Inject] protected IInfoTooltipManager Tooltips { get; private set; } = null!;

    public void SetupUI(ICharacter character)
    {
        var (icon, cornerIcon, text) = Describe(shown = character);
        iconGraphic.ShowIcon(icon);
        // The corner icon is hidden if Describe returns none, and shown again when a later
        // character has one.
        if (corner.Object.SetActiveState(cornerIcon is not null)) corner.ShowIcon(cornerIcon!);
        // The chip is as wide as its text plus 64 for the icon and the margins, so a text with a
        // preferred width of 100 gives 164. The text has to be set before it is measured.
        Object.SizeDelta = Object.SizeDelta with { X = label.Says(text).Preferred.X + 64 };
    }

    /// <summary>
    /// Called on each SetupUI. Corner may be null, but Icon and Text are needed.
    /// </summary>
    protected abstract (string Icon, string? Corner, string Text) Describe(ICharacter character);
    protected abstract void Explain(ICharacter character, StaticSprite? icon, SceneObject owner);
}

/// Shows the class and the role of a character, with the role's name.
public sealed class CharacterClassView(ISceneElement parent) : CharacterInfoChip(parent)
{
    protected override (string, string?, string) Describe(ICharacter character) =>
        (CharacterClassAndTypeIcons.GetRegularClassIcon(character.ClassId), CharacterClassAndTypeIcons.GetRoleIcon(character.Role), character.Role.Translate());

    protected override void Explain(ICharacter character, StaticSprite? icon, SceneObject owner)
        => Tooltips.ShowTooltipForCharacterClass(character, icon, owner);
}

/// <summary>
/// Shows the faction of a character with its name, without a corner icon.
/// </summary>
public sealed class CharacterFactionView(ISceneElement parent) : CharacterInfoChip(parent)
{
    /// <summary>
    /// Falls back to the banner icon for factions without a sprite, since the chip needs a main
    /// icon.
    /// </summary>
    protected override (string, string?, string) Describe(ICharacter character)
        => (new CharacterFactionInfo(character.Faction).sprite ?? "banner", null, character.Faction.Translate());

    protected override void Explain(ICharacter character, StaticSprite? icon, SceneObject owner)
        => Tooltips.ShowTooltipForCharacterFaction(character.Faction, icon, owner);
}
