using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Kit.Surfaces;
using Infrastructure.Localization;

namespace Game.Kit;

/// Controls that show amounts and progress.
public static class AmountElements
{
    extension(ISceneElement parent)
    {
        public ProgressBar ProgressBar(BarColor color, float part, string text = "", float textSize = 20)
        {
            var bar = parent.Child("ProgressBar");
            return bar.Add(new ProgressBar { Color = color, Part = part, Label = bar.Text(text, TextStyles.Bright(textSize)).Fill() });
        }

        /// An amount with an icon on the left and a plus button on the right.
        public Currency Currency(string icon, string amount)
        {
            var pill = parent.Paint(new Pill()).Center(163, 47);
            var more = pill.Paint(new PlusButtonBackground()).Right(40, 47);
            more.Icon("plus", 27);
            return pill.Object.Add(new Currency
            {
                Icon = pill.Icon(icon, 56).Left(56, 56, x: -13),
                AmountLabel = pill.Text(amount, TextStyles.Bright(23)).Fill().Move(x: 5),
                MoreButton = more.Clickable(),
            });
        }

        public Row Stars(int count, int of, float size)
        {
            var row = parent.Row(spacing: size * -.14f);
            for (var i = 0; i < of; i++) row.Paint(new IconPicture("star", IsSpent: i >= count)).Center(size, size);
            return row;
        }

        /// A badge that asks for attention, on the upper right corner of an object.
        public SpriteGraphic Badge(string text) => parent.Badge(text, out _);

        public SpriteGraphic Badge(string text, out Label label)
        {
            var badge = parent.Paint(new BadgeDisc(IsGold: false)).TopRight(36, 36, x: 5, y: -7);
            label = badge.Text(text, TextStyles.Bright(21) with { OutlineWidth = 0 }).Fill();
            return badge;
        }

        /// A badge for something to collect, on the upper right corner of an object.
        public SpriteGraphic GiftBadge(string icon = "gift")
        {
            var badge = parent.Paint(new BadgeDisc(IsGold: true)).TopRight(36, 36, x: 5, y: -7);
            badge.Icon(icon, 27);
            return badge;
        }

        /// A short text on a coloured background, which adapts to the text's width.
        public SimpleBadgeView Tag(string text, RgbColor rgbColor)
        {
            var plate = parent.Paint(new TagBackground(rgbColor));
            var tag = plate.Object.Add(new SimpleBadgeView { backgroundImage = plate, badgeText = plate.Text("", TextStyles.Bright(21)).Rich().Fill() });
            tag.Init(text.TranslateIfKey(), rgbColor);
            return tag;
        }

        /// A short text on a dark background, for labels over a scene.
        public SpriteGraphic Plate(string text) => parent.Plate(text, out _);

        public SpriteGraphic Plate(string text, out Label label)
        {
            var plate = parent.Paint(new CaptionBackground());
            label = plate.Text(text, TextStyles.Bright(21)).Fill();
            return plate.Center(label.Preferred.X + 20, 29);
        }
    }
}
