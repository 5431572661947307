using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit.Surfaces;

namespace Game.Kit;

public static class SpeechBubbleElements
{
    public const float NameMargin = 50;

    const int TailPlaces = 20;

    extension(ISceneElement parent)
    {
        /// A speech bubble for at most two lines. `from` is the position of the tail on its side, between 0 and 1.
        public SpriteGraphic Speech(string text, Side tail, float from = .5f) => parent.Speech(text, tail, out _, from);

        public SpriteGraphic Speech(string text, Side tail, out Label label, float from = .5f)
        {
            var speech = parent.Paint(Bubble(tail, from));
            label = speech.Text(text, TextStyles.Strong(29)).Wrapped().AutoSize(22).Fill(sides: 26, ends: 12);
            return speech;
        }

        /// The name of the speaker, on the upper left corner of a speech bubble.
        public SpriteGraphic NamePlate(string name, out Label label)
        {
            var plate = parent.Paint(new NamePlateBackground());
            label = plate.Text(name, TextStyles.Title(33)).Fill();
            return plate.TopLeft(label.Preferred.X + NameMargin, 52, x: 33, y: -33);
        }
    }

    /// Moves the tail of a speech bubble. `from` is its position on that side of the bubble, between 0 and 1. It is rounded, so that only few images are
    /// drawn.
    public static void PointTail(this SpriteGraphic speech, Side tail, float from) => speech.Show(Bubble(tail, MathF.Round(from * TailPlaces) / TailPlaces));

    static SpeechBubbleBackground Bubble(Side tail, float from) => new(Palette.Ivory, tail, from);
}
