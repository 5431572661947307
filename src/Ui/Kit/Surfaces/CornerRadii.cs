namespace Game.Kit.Surfaces;

/// The corner radii of a box. A single number is converted to four equal radii.
public readonly record struct CornerRadii(float UpperLeft, float UpperRight, float LowerRight, float LowerLeft)
{
    public static implicit operator CornerRadii(float radius) => new(radius, radius, radius, radius);

    public CornerRadii Inset(float by) => new(Less(UpperLeft, by), Less(UpperRight, by), Less(LowerRight, by), Less(LowerLeft, by));

    static float Less(float radius, float by) => Math.Max(0, radius - by);
}
