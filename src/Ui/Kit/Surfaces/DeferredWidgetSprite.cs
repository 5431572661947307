namespace Game.Kit.Surfaces;

/// A picture of somebody, or of a place: beautiful, and slow to draw.
public abstract record DeferredWidgetSprite : WidgetSprite
{
    public sealed override bool LoadsAsynchronously => true;
}
