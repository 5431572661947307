using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Engine.Drawing;

/// A picture that doesn't change. As a record it equals any other with the same values, so that both are drawn only once.
public abstract record StaticSprite
{
    /// How far the picture is drawn outside of its rectangle.
    public virtual float Margin => 2;

    /// The sprite's natural size. Null if it fits any.
    public virtual Vector2? OwnSize => null;

    /// True if the sprite takes so long to draw that frames don't wait for it; it appears when it is ready.
    public virtual bool LoadsAsynchronously => false;

    /// True if the sprite covers everything below it. Such a sprite is copied faster.
    public virtual bool IsOpaque => false;

    /// The distance from the sprite's sides after which all columns are identical, as in a wide frame. Only a few of those are stored and stretched. Null if
    /// the columns differ.
    public virtual float? Ends => null;

    /// For a sprite as wide as the window: the width of the areas left and right of the stage, the column in the middle in which the user interface is
    /// placed.
    public static float SideMargin(float width) => Math.Max(0, (width - Stage.MaxWidth) / 2);

    /// Draws into a rectangle whose upper left corner is the origin; y grows downwards.
    public abstract void Draw(SKCanvas canvas, Vector2 size);

    /// Leaves the properties of this class out of the text that ToString returns, since that text names the sprite in a placeholder. False because nothing
    /// was added.
    protected virtual bool PrintMembers(StringBuilder text) => false;
}
