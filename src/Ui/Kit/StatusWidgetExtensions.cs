using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit.Surfaces;

namespace Game.Kit;

/// What passes, and what comes of it.
public static class StatusWidgetExtensions
{
    extension(ISceneElement at)
    {
        /// An icon and a few words over a scene, as wide as the words. 44 high.
        public SpriteGraphic Chip(string icon, string text) => at.Chip(icon, text, out _, out _);

        public SpriteGraphic Chip(string icon, string text, out SpriteGraphic sign, out Label label)
        {
            var chip = at.Paint(new ChipBackground());
            sign = chip.Icon(icon, 35).Left(35, 35, x: 6);
            label = chip.Text(text, TextStyles.Bright(23)).Aligned(Align.Start).Fill().Move(x: 46);
            return chip.Center(label.Preferred.X + 64, 44);
        }

        /// Runs until what is awaited has come.
        public SpriteGraphic Waiting(float size)
        {
            var dots = at.Paint(new SpinnerDots()).Center(size, size);
            dots.Object.Add(new LoadingSpinner());
            return dots;
        }

        /// What was, and what comes of it.
        public Engine.Layout.Row Change(string before, string after, float textSize)
        {
            var row = at.Row(spacing: textSize * .2f);
            row.Text(before, TextStyles.Strong(textSize));
            row.Icon("arrow", textSize * .75f).Mirrored();
            row.Text(after, TextStyles.Strong(textSize) with { Color = Palette.Better });
            return row;
        }
    }
}
