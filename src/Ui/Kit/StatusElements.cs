using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit.Surfaces;

namespace Game.Kit;

/// Creates small display elements: an icon with a short text, a value before and after a change, and a loading animation.
public static class StatusElements
{
    extension(ISceneElement parent)
    {
        /// An icon with a short text on a dark background. Its height is 44, its width depends on the text.
        public SpriteGraphic Chip(string icon, string text) => parent.Chip(icon, text, out _, out _);

        public SpriteGraphic Chip(string icon, string text, out SpriteGraphic iconGraphic, out Label label)
        {
            var chip = parent.Paint(new ChipBackground());
            iconGraphic = chip.Icon(icon, 35).Left(35, 35, x: 6);
            label = chip.Text(text, TextStyles.Bright(23)).Aligned(Align.Start).Fill().Move(x: 46);
            return chip.Center(label.Preferred.X + 64, 44);
        }

        public SpriteGraphic Spinner(float size)
        {
            var dots = parent.Paint(new SpinnerDots()).Center(size, size);
            dots.Object.Add(new LoadingSpinner());
            return dots;
        }

        /// A value before and after a change, with an arrow in between.
        public Engine.Layout.Row Change(string before, string after, float textSize)
        {
            var row = parent.Row(spacing: textSize * .2f);
            row.Text(before, TextStyles.Strong(textSize));
            row.Icon("arrow", textSize * .75f).Mirrored();
            row.Text(after, TextStyles.Strong(textSize) with { Color = Palette.Better });
            return row;
        }
    }
}
