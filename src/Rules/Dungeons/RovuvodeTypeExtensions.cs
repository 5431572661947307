namespace Game.Dungeons;

public static class RovuvodeTypeExtensions
{
    public static RovuvodeCategory ToCategory(this RovuvodeType type) => type switch
    {
        <= RovuvodeType.Courage => RovuvodeCategory.Potions,
        <= RovuvodeType.Artifacts3 => RovuvodeCategory.Artifacts,
        <= RovuvodeType.PinkPhantom => RovuvodeCategory.Phantom,
        <= RovuvodeType.Ravagers => RovuvodeCategory.Accessories,
        <= RovuvodeType.BlueDragonFood or RovuvodeType.PurpleDragonFood => RovuvodeCategory.DragonFood,
        _ => RovuvodeCategory.SeasonalBoss,
    };
}
