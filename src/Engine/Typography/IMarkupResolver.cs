using Engine.Drawing;
using SkiaSharp;

namespace Engine.Typography;

/// Resolves the names of styles and icons in marked-up text, which only the game knows.
public interface IMarkupResolver
{
    /// The style for <style=name>, based on that of the surrounding text.
    TextStyle Restyle(string name, TextStyle outerStyle);

    /// The sprite for <sprite name="…">. With a tint, a silhouette in that colour.
    StaticSprite Icon(string name, SKColor? tint);
}
