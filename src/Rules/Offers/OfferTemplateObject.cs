using Game.Characters;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.StaticData;

namespace Game.Offers;

/// What offers are made from when something happens to the player. One of the occasions is named.
public sealed class OfferTemplateObject
{
    public required OfferData offerData { get; init; }

    /// From the end of one to the next that is made from it; 0 for no pause.
    public int cooldownHours { get; init; }
    public DataAvailability availability { get; init; }

    public HeroKind? forHero { get; init; }
    public ObjectRarity? forDragon { get; init; }

    /// The player is out of any of these.
    public IReadOnlyList<PlayerReward>? forLackOf { get; init; }
    public int? fromCastleLevel { get; init; }
    public bool isForLiveEventPass { get; init; }

    public string? TemplateId => offerData.TemplateId;
    public string? OfferBundleId => offerData.id;

    public bool MatchesHero(CharacterBaseData hero) => !hero.IsDragon && forHero is { } kind && kind == new HeroKind(hero.classId, hero.Rarity);
    public bool MatchesDragon(CharacterBaseData dragon) => dragon.IsDragon && dragon.Rarity == forDragon;
    public bool MatchesAny(MissingResource missing) => forLackOf?.Any(missing.IsIn) == true;

    public sealed record HeroKind(CharacterClasses heroClass, ObjectRarity rarity);
}
