namespace Game.Kit.Surfaces;

/// A picture of somebody, or of a place: beautiful, and slow to draw.
public abstract record Likeness : Surface
{
    public sealed override bool MayComeLate => true;
}
