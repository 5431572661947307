/*
 * Draws the pedestal under a character and remembers its colour. SetDefaultColorForCharacter and
 * ResetDefaultColor only store that colour; it becomes visible with the next SetStageColor, so
 * they have to be called first, as PartySelectionSlot.Show does.
 */
using Engine;
using Engine.Drawing;
using Game.Art;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.PartySelection;

/// The pedestal of a hero, in the colour of his rarity.
public sealed class HeroStage : Component
{
    public enum PlatformSelectionType { None = 0, Default = 1, Selected = 2, Disabled = 3 }

    static readonly RgbColor empty = 0x7D6EA8, disabled = 0x5A5470;
    RgbColor stageDefaultColor = empty;

    public required SpriteGraphic stageImage { get; init; }

    public static HeroStage Build(ISceneElement parent, float width)
    {
        var stand = parent.Pedestal(empty, width);
        return stand.Object.Add(new HeroStage { stageImage = stand });
    }

    public void SetDefaultColorForCharacter(ICharacter? character) => stageDefaultColor = character is null ? empty : Palette.Rarity(character.Rarity);
    public void ResetDefaultColor() => stageDefaultColor = empty;

    /// <summary>
    /// None removes the picture. Disabled ignores the stored colour and uses its own, while
    /// Selected keeps the stored colour and differs from Default only in IsFree.
    /// </summary>
    public void SetStageColor(PlatformSelectionType type)
    {
        if (type == PlatformSelectionType.None) stageImage.Clear();
        else stageImage.Show(new Pedestal(type == PlatformSelectionType.Disabled ? disabled : stageDefaultColor,
            IsFree: type == PlatformSelectionType.Selected));
    }
}
