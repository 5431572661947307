using Game.Characters;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Summons.Featured;

/// The schedule of summon events. Only used by the server.
[Table("online/featured-summons.json")]
public sealed class FeaturedSummonSchedule
{
    public IReadOnlyList<SummonEventRotationConfig> Rounds { get; init; } = [];
}

/// The events of a summon, which are repeated endlessly. Days are counted from Monday, 5 January 2026.
public sealed record SummonEventRotationConfig
{
    public int SummonId { get; init; }
    public int FirstDay { get; init; }
    public int EveryDays { get; init; }
    public int Days { get; init; }
    public IReadOnlyList<FeaturedSummonConfig> Events { get; init; } = [];
}

public sealed record FeaturedSummonConfig
{
    public FeaturedSummonType Type { get; init; }

    /// The changed chance of summoning heroes of each rarity. Only for events that make a rarity more likely.
    public PerRarityData<float>? Odds { get; init; }

    /// The factor by which the event increases the chance of summoning its hero or faction.
    public int Boost { get; init; }
    public int SaleBonus { get; init; }
    public int GuaranteedWithin { get; init; }

    /// True if the summon event continues after the player has received its featured hero.
    public bool GoesOn { get; init; }

    /// The rarity of the featured hero. All heroes of that rarity take turns.
    public ObjectRarity HeroRarity { get; init; } = ObjectRarity.Legendary;
}
