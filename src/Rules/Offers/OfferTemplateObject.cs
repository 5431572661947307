using Game.Characters;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.StaticData;

namespace Game.Offers;

/// A template for offers that are created after a certain event. Exactly one of the possible events is set.
public sealed class OfferTemplateObject
{
    public required OfferData offerData { get; init; }

    /// The hours between the end of an offer and the next one from this template. 0 if there is no pause.
    public int cooldownHours { get; init; }
    public DataAvailability availability { get; init; }

    public HeroKind? forHero { get; init; }
    public ObjectRarity? forDragon { get; init; }

    /// The offer is created when the player has run out of one of these resources.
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
