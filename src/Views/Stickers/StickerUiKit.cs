using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Infrastructure.Localization;

namespace Game.Stickers;

/// Creates the cards of the album and the labels on them.
static class StickerUiKit
{
    /// The width of a sticker card for which its labels are designed.
    const float OwnWidth = 200;

    extension(ISceneElement parent)
    {
        /// Creates a sticker. `count` is the number of copies that the player has; with 0, only a placeholder with the sticker's stars is shown.
        public SceneObject StickerCard(StickerData sticker, int count, float width)
        {
            var (unit, card) = (width / OwnWidth, parent.Child($"Sticker{sticker.Id}").Center(width, width * CardPanelElements.StickerShape));
            if (count > 0)
            {
                card.Sticker(sticker.NameLocKey.Translate(), sticker.Art, sticker.Stars, width).Fill();
                if (count > 1) card.Tag($"x{count}", Palette.Plum).BottomRight(54 * unit, 34 * unit, x: -12 * unit, y: 66 * unit);
            }
            else
            {
                card.Paint(new MissingStickerPicture(sticker.Stars)).Fill();
                card.Text("?", TextStyles.Title(96 * unit)).Fill().Move(y: 26 * unit);
            }
            return card;
        }

        /// A label that appears at the lower edge of a sticker's card with an animation.
        public SceneObject CardStamp(string text, RgbColor rgbColor)
        {
            var stamp = parent.Child("Stamp").Bottom(0, 0, y: -6);
            var tag = stamp.Tag(text, rgbColor).Center(124, 42).Rotated(5);
            tag.badgeText.AutoSize(12).Fill(sides: 6, ends: 0);
            return stamp.Slams();
        }

        /// A label at the lower edge of a sticker's card, with the star dust that the player gets if he already has the sticker.
        public SceneObject DustStamp(int amount)
        {
            var stamp = parent.Child("StarDust").Bottom(0, 0, y: -6);
            var plate = stamp.Paint(new CaptionBackground()).Center(104, 38);
            plate.Icon("star-dust", 42).Left(x: -4, y: 4);
            plate.Text($"+{amount}", TextStyles.Bright(24)).Fill().Move(x: 16);
            return stamp.Slams();
        }
    }

    extension(SceneObject card)
    {
        /// The picture of a card that was created by StickerCard.
        public SpriteGraphic Face => card.Children[0].Get<SpriteGraphic>()!;
    }

    extension(SceneObject stamp)
    {
        SceneObject Slams()
        {
            stamp.Add(new Animator { IsUnscaled = true })
                .State("Slam", new Clip(.3f).Track(size => stamp.Scale = new(size), (0, 2.3f), (.16f, .94f), (.3f, 1)));
            return stamp;
        }
    }
}
