using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Kit.Surfaces;

namespace Game.Kit;

/// What somebody says.
public static class SpeechBubbleExtensions
{
    public const float NameMargin = 50;

    const int TailPlaces = 20;

    extension(ISceneElement at)
    {
        /// Two lines, no more. The tail points at the mouth, from a share of its side.
        public SpriteGraphic Speech(string text, Side tail, float from = .5f)
        {
            var speech = at.Paint(Bubble(tail, from));
            speech.Text(text, TextStyles.Strong(29)).Wrapped().AutoSize(22).Fill(sides: 26, ends: 12);
            return speech;
        }

        /// Who speaks, on the upper left corner of what he says.
        public SpriteGraphic NamePlate(string name)
        {
            var plate = at.Paint(new NamePlateBackground());
            var label = plate.Text(name, TextStyles.Title(33)).Fill();
            return plate.TopLeft(label.Preferred.X + NameMargin, 52, x: 33, y: -33);
        }
    }

    /// For a bubble that moves past the mouth: in small steps, so that few pictures are drawn.
    public static void PointTail(this SpriteGraphic speech, Side tail, float from) => speech.Show(Bubble(tail, MathF.Round(from * TailPlaces) / TailPlaces));

    static SpeechBubbleBackground Bubble(Side tail, float from) => new(Palette.Ivory, tail, from);
}
