namespace Engine.Building;

/// Parts its object in two. The lower part gets the height that it needs, but never more than its share, and the upper one the rest.
public sealed class LowerPart : Component, ILayout
{
    public required SceneObject Upper { get; init; }
    public required SceneObject Lower { get; init; }
    public required float Height { get; init; }
    public required float MostShare { get; init; }

    /// How far each reaches over the line between them.
    public float UpperReach { get; init; }
    public float LowerReach { get; init; }

    public void LayOut()
    {
        var line = Math.Min(Height, MostShare * Object.Size.Y);
        var end = line - UpperReach;
        Upper.Fill(sides: 0, ends: end / 2).Move(y: end / 2);
        Lower.Foot(line + LowerReach);
    }
}
