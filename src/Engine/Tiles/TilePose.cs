namespace Engine.Tiles;

/// How a tile on the move lies: so far above its place, and turned over so far that only this share of its height is seen.
public readonly record struct TilePose(float Lift, float Height = 1)
{
    public static readonly TilePose Lying = new(0);
}
