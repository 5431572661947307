using SkiaSharp;

namespace Game.Kit.Surfaces;

/// An icon that is drawn one to six times, as a heap.
sealed record ItemPile(string Icon, int Pieces) : WidgetSprite
{
    /// For heaps of one to six equal icons: the size of the icons and their positions in relation to the centre, from back to front. All values are shares of
    /// the total size.
    static readonly (float Size, (float X, float Y)[] Places)[] heaps =
    [
        (.9f, [(0, 0)]),
        (.7f, [(-.15f, -.1f), (.15f, .1f)]),
        (.6f, [(0, -.16f), (-.21f, .16f), (.21f, .16f)]),
        (.56f, [(0, -.22f), (-.23f, 0), (.23f, 0), (0, .22f)]),
        (.5f, [(-.14f, -.14f), (.14f, -.14f), (-.27f, .15f), (.27f, .15f), (0, .19f)]),
        (.48f, [(0, -.27f), (-.14f, -.03f), (.14f, -.03f), (-.28f, .22f), (.28f, .22f), (0, .26f)]),
    ];

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (share, places) = heaps[Pieces - 1];
        foreach (var (x, y) in places) painter.Icon(Icon, size.Width * (.5f + x), size.Height * (.5f + y), size.Width * share);
    }
}
