using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A row of stars as a single image, one for each rank of a character. Each of his ascensions, which are further upgrades, gives one star a special colour.
sealed record StarRow(int Rank, int Ascended) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var step = Math.Min(size.Height - 2, (size.Width - size.Height) / Math.Max(Rank - 1, 1));
        for (var i = 0; i < Rank; i++)
        {
            var x = size.Width / 2 + (i - (Rank - 1) / 2f) * step;
            if (i < Ascended) RankStar.Draw(painter, new(x, size.Height / 2), size.Height, RankStar.Ascended, isEarned: true);
            else painter.Icon("star", x, size.Height / 2, size.Height);
        }
    }
}
