using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Kit.Surfaces;

namespace Game.Kit;

/// What is only looked at.
public static class IconAndPortraitExtensions
{
    extension(ISceneElement at)
    {
        /// Without a name it is empty until it is shown one.
        public SpriteGraphic Icon(string name, float size)
            => (name == "" ? at.Child(nameof(IconPicture)).Add(new SpriteGraphic()) : at.Paint(new IconPicture(name))).Center(size, size);

        /// Stands on the lower edge of where he is put; a human is as high as said.
        public SpriteGraphic Figure(string name, float height, bool isAway = false)
            => at.Paint(new FigurePicture(name, height, isAway)).Bottom(height * 1.3f, height * 1.5f);

        /// Head and shoulders of a player, round.
        public SpriteGraphic Portrait(string name, Tone tone) => at.Paint(new RoundPortrait(name, tone));

        /// Hangs from above, with a sign on it.
        public SpriteGraphic Banner(string icon, Tone tone)
        {
            var banner = at.Paint(new BannerCloth(tone)).Center(88, 166);
            banner.Icon(icon, 56).Move(y: 4);
            return banner;
        }

        /// Somebody could stand here.
        public SpriteGraphic Pedestal(Tone tone, float width) => at.Paint(new Pedestal(tone, IsFree: false)).Center(width, width * .27f + 24);

        /// Somebody who speaks to the player, looking over the dialog that comes after him.
        public SpriteGraphic Adviser(string name)
        {
            at.Paint(new Glow(0xFFF3C0, .7f)).Center(573, 573, y: 373);
            return at.Figure(name, height: 327).Center(490, 490, x: -7, y: 397); // a lantern shines far
        }
    }

    /// Another icon from now on.
    public static void ShowIcon(this SpriteGraphic spriteGraphic, string name) => spriteGraphic.Show(new IconPicture(name));
}
