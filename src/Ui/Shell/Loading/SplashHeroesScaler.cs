using System.Numerics;
using Engine;

namespace Game.Shell.Loading;

/// Scales the heroes of the splash screen down if there is little height, so that the game's name stays visible.
sealed class SplashHeroesScaler : Component, ILayout
{
    const float Height = 700, Name = 290, Sky = 60;

    public void LayOut()
    {
        var column = Object.Parent!.Parent!;
        var aside = SplashContentLayout.OffsetIn(this);
        var room = (column.Parent!.Size.Y - (aside > 0 ? Sky : Name)) / column.Scale.Y - Object.Position.Y + (aside > 0 ? SplashBackgroundLayout.Lowered : 0);
        Object.Scale = new Vector2(Math.Min(1, room / Height));
        Object.Position = Object.Position with { X = -aside / column.Scale.X };
    }
}
