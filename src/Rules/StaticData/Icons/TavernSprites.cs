namespace Game.StaticData.Icons;

/// The icons that stand for any hero or dragon, or for any shards, for example in the list of a summon's chances. They are the same for all rarities, whose
/// colour is the background.
public sealed record TavernSprites(string EmptyHero, string HeroShards)
{
    public const string MultiSummonSaleIcon = "gift";

    public static readonly TavernSprites Heroes = new("heroes", "hero-shard"), Dragons = new("egg", "dragon-shard");
}
