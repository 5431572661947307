using Engine.Drawing;
using Game.Art;
using Game.Characters;
using Game.Kit.Surfaces;

namespace Game.Widgets.Pictures;

/// The images of earned and missing stars, which show a character's rank. They can be made of bronze, silver, gold or diamond.
public static class StarSprites
{
    static readonly RgbColor[] metals = [0xC9783A, 0xB9C4D6, 0xFFC53D, 0x6FD6FF];

    public static StaticSprite ascendedSprite { get; } = new RankStar(RankStar.Ascended);

    public static (StaticSprite Active, StaticSprite Disabled) StarsByRank(CharacterStarRanks rank)
        => (new RankStar(metals[(int)rank]), new RankStar(metals[(int)rank], IsEarned: false));
}
