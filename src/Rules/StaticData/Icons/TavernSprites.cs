namespace Game.StaticData.Icons;

/// Rarity is the ground behind a thing: all rarities share these.
public sealed record TavernSprites(string EmptyHero, string HeroShards)
{
    public const string MultiSummonSaleIcon = "gift";

    public static readonly TavernSprites Heroes = new("heroes", "hero-shard"), Dragons = new("egg", "dragon-shard");
}
