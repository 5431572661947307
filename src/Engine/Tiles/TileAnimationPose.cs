namespace Engine.Tiles;

/// The pose of an animated tile: how far it is lifted, and which share of its height is visible while it turns over.
public readonly record struct TileAnimationPose(float Lift, float Height = 1)
{
    public static readonly TileAnimationPose Lying = new(0);
}
