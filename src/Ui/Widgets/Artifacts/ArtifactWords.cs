/*
 * Builds rows of artifact sets and accessories at a place in a layout. The set cells are created
 * by a list manager when sets are loaded, and the accessory cells are created together with the
 * row. All cells have the same fixed size.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Artifacts;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Widgets.Artifacts;

/// Rows of cells, each 90 high.
public static class ArtifactWords
{
    const float Size = 90, Spacing = 12;

    extension(IPlaced at)
    {
        public ArtifactSetsDisplayView ArtifactSets()
        {
            var row = at.Row(Spacing).Object;
            // SetCell is passed as the template, so it runs for each new cell and must build
            // everything the cell needs inside the root it gets.
            return row.Add(new ArtifactSetsDisplayView(new(new(SetCell), row, poolSize: 3)));
        }

        public GeneralAccessoryIconsDisplayView AccessoryIcons()
        {
            var row = at.Row(Spacing).Object;
            return row.Add(new GeneralAccessoryIconsDisplayView(
                Accessory(row, ArtifactType.Ring, "ring"), Accessory(row, ArtifactType.Amulet, "amulet"), Accessory(row, ArtifactType.Banner, "banner")));
        }
    }

    static ArtifactSetCell SetCell(SceneObject root)
    {
        var (ground, icon) = Cell(root.Center(Size, Size), "star");
        // The ground serves as both the background and the button, so a click anywhere in the cell
        // counts.
        return root.Add(new ArtifactSetCell { backgroundImage = ground, setImage = icon, button = ground.Clickable() });
    }

    static (ArtifactType, Button, Painting) Accessory(SceneObject row, ArtifactType type, string name)
    {
        var (ground, icon) = Cell(row, name);
        return (type, ground.Clickable(), icon);
    }

    /// <summary>
    /// Returns both paintings because the callers need the ground for clicks and the icon as the
    /// picture to show.
    /// </summary>
    static (Painting Ground, Painting Icon) Cell(SceneObject at, string icon)
    {
        var ground = at.Paint(new CellGround(Palette.Rarity(ObjectRarity.Epic))).Center(Size, Size);
        return (ground, ground.Icon(icon, Size * .64f));
    }
}
