using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Art.Landscapes;
using Game.Kit.Surfaces;
using Game.Stickers;

namespace Game.Kit;

/// Creates cards and panels that are placed side by side.
public static class CardPanelElements
{
    /// The height of a sticker in relation to its width.
    public const float StickerShape = 273 / 200f;

    /// Adds or removes the gold border of a card.
    public static void ShowAsCard(this SpriteGraphic card, bool isBetter) => card.Show(new PaperCard(isBetter));

    extension(ISceneElement parent)
    {
        /// A panel that looks like a paper card, as the background of other elements. isBetter adds a gold border, to highlight one card among others.
        public SpriteGraphic Card(bool isBetter = false) => parent.Paint(new PaperCard(isBetter));

        public SpriteGraphic Stat(string icon, string name, string value, out SpriteGraphic iconGraphic, out Label nameLabel, out Label valueLabel)
        {
            var stat = parent.ListRow(height: 61).Center(202, 61);
            iconGraphic = stat.Icon(icon, 48).Left(48, 48, x: 5, y: 1);
            nameLabel = stat.Text(name, TextStyles.Quiet(20)).Aligned(Align.Start).Left(130, 26, x: 62, y: 14);
            valueLabel = stat.Text(value, TextStyles.Strong(27)).Aligned(Align.Start).Left(130, 34, x: 62, y: -9);
            return stat;
        }

        /// A framed landscape. isShaded darkens its left half, for text. isClosed shows it in grey, for a place that isn't open.
        public SpriteGraphic Scenery(string landscape, bool isShaded = false, bool isClosed = false)
            => parent.Paint(new SceneryPanel(new LandscapePicture(landscape), isShaded, isClosed));

        /// A panel that represents a game mode, dungeon, guild boss or pass: a landscape with a figure, the name, and a short text (`hint`) below it.
        /// isClosed shows it in grey. figureX is the distance of the figure from the centre.
        public SpriteGraphic PlacePanel(string landscape, string name, string hint, string figure, float height, bool isClosed = false, float figureX = 170)
        {
            var panel = parent.Scenery(landscape, isShaded: true, isClosed);
            panel.Text(name, TextStyles.Title(40)).Aligned(Align.Start).AutoSize(26).TopLeft(420, 56, x: 24, y: 12);
            panel.Text(hint, TextStyles.Bright(23)).Aligned(Align.Start).TopLeft(420, 34, x: 25, y: 66);
            panel.Child("Figure").Bottom(0, 0, x: figureX, y: 24).Mirrored().PlaceFigure(figure, height, isAway: isClosed);
            return panel;
        }

        /// Shows the figure that represents a game mode or an event. With isAway, the mode or event is closed, and the figure is a grey picture with enough
        /// room for wide figures.
        public void PlaceFigure(string figure, float height, bool isAway)
        {
            if (isAway) parent.Figure(figure, height, isAway).Bottom(height * 2.6f, height * 2.2f);
            else parent.Actor(figure, height);
        }

        /// Creates a sticker of the album with its name on it. Its height follows from the width.
        public SpriteGraphic Sticker(string name, StickerArtConfig art, int stars, float width = 200)
        {
            var (unit, sticker) = (width / 200, parent.Paint(new StickerPicture(art, stars)).Center(width, width * StickerShape));
            var plate = sticker.Paint(new CaptionBackground()).Top(172 * unit, 34 * unit, y: 16 * unit);
            plate.Text(name, TextStyles.Bright(21 * unit)).AutoSize(11 * unit).Fill(sides: 7 * unit, ends: 0);
            return sticker;
        }
    }
}
