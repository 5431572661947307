namespace Game.Kit.Surfaces;

/// Base class for images of figures and landscapes, which are slow to draw and therefore created in the background.
public abstract record AsyncWidgetSprite : WidgetSprite
{
    public sealed override bool LoadsAsynchronously => true;
}
