/*
 * Builds the cells for artifact sets and accessories and hands them to the views that control
 * them. Sets appear in a row or a grid whose cells are created on demand through a list manager,
 * while the three accessory cells are built at once. Both kinds share Cell for their ground and
 * icon.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Artifacts;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;

namespace Game.Widgets.Artifacts;

/// Adds rows of artifact sets and accessories to an element of the user interface.
public static class ArtifactElements
{
    const float Size = 90, Spacing = 12;

    extension(ISceneElement parent)
    {
        public ArtifactSetsDisplayView ArtifactSets() => Sets(parent.Row(Spacing).Object);

        /// Adds artifact sets in several rows.
        public ArtifactSetsDisplayView ArtifactSets(int columns) => Sets(parent.Grid(columns, Spacing).Object);

        public ArtifactSetCell ArtifactSetCell(float size) => SetCell(parent.Child("ArtifactSetCell"), size);

        public GeneralAccessoryIconsDisplayView AccessoryIcons()
        {
            var row = parent.Row(Spacing).Object;
            // Each button is paired with its type, which lets the view hide those that don't
            // apply. The order here is the order in the row.
            return row.Add(new GeneralAccessoryIconsDisplayView(
                Accessory(row, ArtifactType.Ring, "ring"), Accessory(row, ArtifactType.Amulet, "amulet"), Accessory(row, ArtifactType.Banner, "banner")));
        }
    }

    static ArtifactSetsDisplayView Sets(SceneObject place) => place.Add(new ArtifactSetsDisplayView(new(new(root => SetCell(root, Size)), place, poolSize: 3)));

    static ArtifactSetCell SetCell(SceneObject root, float size)
    {
        // LoadArtifactSet replaces both the star and the ground. In accessory cells, the view
        // leaves them as they are built here.
        var (background, icon) = Cell(root.Center(size, size), "star", size);
        // The button sits on the background, so the whole cell reacts to a click.
        return root.Add(new ArtifactSetCell { backgroundImage = background, setImage = icon, button = background.Clickable().WithHoverTooltip() });
    }

    static (ArtifactType, Button, SpriteGraphic) Accessory(SceneObject row, ArtifactType type, string name)
    {
        var (background, icon) = Cell(row, name, Size);
        return (type, background.Clickable(), icon);
    }

    static (SpriteGraphic Ground, SpriteGraphic Icon) Cell(SceneObject parent, string icon, float size)
    {
        // The icon takes 64% of the cell, which is 57.6 for a size of 90.
        var background = parent.Paint(new RewardCellBackground(Palette.Rarity(ObjectRarity.Epic))).Center(size, size);
        return (background, background.Icon(icon, size * .64f));
    }
}
