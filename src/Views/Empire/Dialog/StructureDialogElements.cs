using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Empire.Dialog;

/// Creates the elements of a building's dialog, which are arranged in a column.
static class StructureDialogElements
{
    public const float Width = 640, ButtonHeight = 112;

    extension(ISceneElement page)
    {
        public SceneObject Line(string name, float height) => page.Child(name).Center(Width, height);

        /// Adds the building's description to the page, with the icon of what the building produces.
        public void Description(IStructureManager structure)
        {
            var line = page.Line("Description", 66);
            var margin = structure.Icon == null ? 10 : 76;
            if (structure.Icon is { } goods) line.Icon(goods, 58).Left(x: 12);
            line.Text(structure.LocalizedDescription, TextStyles.Body(25)).Wrapped().AutoSize(17).Right(Width - margin - 10, 66, x: -10);
        }

        /// Adds a tile with an icon and a heading to a building's dialog. Returns the place for the value below the heading.
        public SceneObject Tile(string icon, string name, float width)
        {
            var tile = page.Paint(new IconBackground(0xD9F2B4)).Center(width, 84);
            tile.Icon(icon, 58).Left(x: 12);
            tile.Text(name, TextStyles.Strong(21) with { Color = (RgbColor)0x5C7D4A }).Aligned(Align.Start).AutoSize(15).TopLeft(width - 92, 30, x: 82, y: 8);
            return tile.Child("Value").BottomLeft(width - 92, 40, x: 82, y: 8);
        }

        public Label Value(string text) => page.Text(text, TextStyles.Strong(29)).Aligned(Align.Start).AutoSize(18).Fill();

        /// Adds a box with a heading to a page of a building's dialog. `height` is the total height of the rows that it can hold.
        public SpriteGraphic Field(string heading, float height)
        {
            var field = page.SunkField().Center(Width, height + 62);
            field.Text(heading, TextStyles.Strong(26)).Aligned(Align.Start).AutoSize(20).TopLeft(Width - 40, 40, x: 20, y: 8);
            return field;
        }

        /// Adds a value before the building's upgrade, an arrow and the value after the upgrade to a row.
        public void Step(string before, string after)
        {
            page.Text(before, TextStyles.Strong(29));
            page.Icon("arrow", 22).Mirrored();
            page.Text(after, TextStyles.Strong(29) with { Color = Palette.Better });
        }

        /// A star with a text such as "4/6". The first number is red if it is too low.
        public void StarCount(StaticSprite star, (int Current, int Required) stars)
        {
            var count = page.Child("Stars").Center(138, 44);
            count.Paint(star).Left(40, 40);
            var current = stars.Current < stars.Required ? Colored($"{stars.Current}", Palette.Worse) : $"{stars.Current}";
            count.Text($"{current}/{stars.Required}", TextStyles.Strong(26)).Rich().Aligned(Align.Start).AutoSize(20).Left(92, 40, x: 46);
        }
    }

    public static string Colored(string text, RgbColor rgbColor) => $"<color=#{rgbColor.Rgb:X6}>{text}</color>";
}
