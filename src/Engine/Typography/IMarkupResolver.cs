using Engine.Drawing;
using SkiaSharp;

namespace Engine.Typography;

/// What marked-up text names and only the game knows.
public interface IMarkupResolver
{
    /// The look of <style=name>, made from the look of the text around it.
    TextStyle Restyle(string name, TextStyle around);

    /// The picture of <sprite name="…">; with a tint in that colour alone.
    StaticSprite Icon(string name, SKColor? tint);
}
