using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Art.Landscapes;
using Game.Kit.Surfaces;
using Game.Stickers;

namespace Game.Kit;

/// What lies side by side on a page.
public static class CardPanelExtensions
{
    /// How much higher than wide a sticker is.
    public const float StickerShape = 273 / 200f;

    /// With the gold rim from now on, or without.
    public static void ShowAsCard(this SpriteGraphic card, bool isBetter) => card.Show(new PaperCard(isBetter));

    extension(ISceneElement at)
    {
        /// Parchment; what is better than its neighbour has a gold rim.
        public SpriteGraphic Card(bool isBetter = false) => at.Paint(new PaperCard(isBetter));

        /// A number with its name.
        public SpriteGraphic Stat(string icon, string name, string value)
        {
            var stat = at.ListRow(height: 61).Center(202, 61);
            stat.Icon(icon, 48).Left(48, 48, x: 5, y: 1);
            stat.Text(name, TextStyles.Quiet(20)).Aligned(Align.Start).Left(130, 26, x: 62, y: 14);
            stat.Text(value, TextStyles.Strong(27)).Aligned(Align.Start).Left(130, 34, x: 62, y: -9);
            return stat;
        }

        /// A landscape in a frame. The shade is for words on its left half.
        public SpriteGraphic Scenery(string landscape, bool isShaded = false, bool isClosed = false)
            => at.Paint(new SceneryPanel(new Landscape(landscape), isShaded, isClosed));

        /// 672 wide: the way to a place, with its name and what it brings. So far right of its middle stands who rules there.
        public SpriteGraphic PlacePanel(string landscape, string name, string hint, string figure, float height, bool isClosed = false, float figureX = 170)
        {
            var panel = at.Scenery(landscape, isShaded: true, isClosed);
            panel.Text(name, TextStyles.Title(40)).Aligned(Align.Start).AutoSize(26).TopLeft(420, 56, x: 24, y: 12);
            panel.Text(hint, TextStyles.Bright(23)).Aligned(Align.Start).TopLeft(420, 34, x: 25, y: 66);
            panel.Child("Figure").Bottom(0, 0, x: figureX, y: 24).Mirrored().Master(figure, height, isAway: isClosed);
            return panel;
        }

        /// Who rules at a place. Only his likeness is there while he is away, with room for wings and many legs.
        public void Master(string figure, float height, bool isAway)
        {
            if (isAway) at.Figure(figure, height, isAway).Bottom(height * 2.6f, height * 2.2f);
            else at.Actor(figure, height);
        }

        /// For the album; in its own size 200 wide and 273 high.
        public SpriteGraphic Sticker(string name, StickerArtConfig art, int stars, float width = 200)
        {
            var (unit, sticker) = (width / 200, at.Paint(new StickerPicture(art, stars)).Center(width, width * StickerShape));
            var plate = sticker.Paint(new CaptionBackground()).Top(172 * unit, 34 * unit, y: 16 * unit);
            plate.Text(name, TextStyles.Bright(21 * unit)).AutoSize(11 * unit).Fill(sides: 7 * unit, ends: 0);
            return sticker;
        }
    }
}
