using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Characters;
using Game.Kit.Surfaces;

namespace Game.Kit;

/// Creates icons, figures and other images without interaction.
public static class IconAndPortraitElements
{
    extension(ISceneElement parent)
    {
        /// Adds an icon. With an empty name, it stays empty until ShowIcon is called.
        public SpriteGraphic Icon(string name, float size)
            => (name == "" ? parent.Child(nameof(IconPicture)).Add(new SpriteGraphic()) : parent.Paint(new IconPicture(name))).Center(size, size);

        /// The image of a figure at the centre of the lower edge. `height` is that of a human; other figures are drawn in proportion. isAway shows the figure
        /// in grey.
        public SpriteGraphic Figure(string name, float height, bool isAway = false)
            => parent.Paint(new FigurePicture(name, height, isAway)).Bottom(height * 1.3f, height * 1.5f);

        /// A round portrait of a player.
        public SpriteGraphic Portrait(string name, RgbColor rgbColor) => parent.Paint(new RoundPortrait(name, rgbColor));

        /// A hanging banner with an icon.
        public SpriteGraphic Banner(string icon, RgbColor rgbColor)
        {
            var banner = parent.Paint(new BannerCloth(rgbColor)).Center(88, 166);
            banner.Icon(icon, 56).Move(y: 4);
            return banner;
        }

        public SpriteGraphic Pedestal(RgbColor rgbColor, float width, ObjectRarity? gems = null)
            => parent.Paint(new Pedestal(rgbColor, IsFree: false, gems)).Center(width, width * .27f + 24);

        /// A character who gives advice. Must be added before the dialog, which covers his lower part.
        public SpriteGraphic Adviser(string name)
        {
            parent.Paint(new Glow(0xFFF3C0, .7f)).Center(573, 573, y: 373);
            return parent.Figure(name, height: 327).Center(490, 490, x: -7, y: 397); // a wide image, since some figures hold a lantern far to the side
        }
    }

    public static void ShowIcon(this SpriteGraphic spriteGraphic, string name) => spriteGraphic.Show(new IconPicture(name));
}
