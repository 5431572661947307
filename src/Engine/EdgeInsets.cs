namespace Engine;

/// Margins inside the edges of a rectangle.
public readonly record struct EdgeInsets(float Left = 0, float Top = 0, float Right = 0, float Bottom = 0)
{
    public static implicit operator EdgeInsets(float all) => new(all, all, all, all);

    public float Width => Left + Right;
    public float Height => Top + Bottom;
}
