using Engine;
using Engine.Building;

namespace Game.Home;

/// Where people talk, along the foot of home. On a wide stage it keeps to the left: houses stand there, with banners below their names.
sealed class TalkPlace : Component, ILayout
{
    const float Width = 640, WidthBesideHouses = 430, Edge = 8;

    bool? wasWide;

    public void LayOut()
    {
        var isWide = Object.Parent!.Size.X > Width * 1.25f;
        if (isWide == wasWide) return;
        wasWide = isWide;
        var y = Object.Position.Y;
        if (isWide) this.BottomLeft(WidthBesideHouses, x: Edge, y: y);
        else this.Bottom(Width, y: y);
    }
}
