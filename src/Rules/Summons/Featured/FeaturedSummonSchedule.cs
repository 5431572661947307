using Game.Characters;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Summons.Featured;

/// When which summon has an event. Only the server looks in here.
[Table("online/featured-summons.json")]
public sealed class FeaturedSummonSchedule
{
    public IReadOnlyList<SummonEventRotation> Rounds { get; init; } = [];
}

/// The events of a summon take turns, for ever. Days are counted from Monday, 5 January 2026.
public sealed record SummonEventRotation
{
    public int SummonId { get; init; }
    public int FirstDay { get; init; }
    public int EveryDays { get; init; }
    public int Days { get; init; }
    public IReadOnlyList<ScheduledSummonEvent> Events { get; init; } = [];
}

public sealed record ScheduledSummonEvent
{
    public FeaturedSummonType Type { get; init; }

    /// Of a rarity boost: the odds in its place.
    public PerRarityData<float>? Odds { get; init; }

    /// How many times as likely the hero or the faction is.
    public int Boost { get; init; }
    public int SaleBonus { get; init; }
    public int GuaranteedWithin { get; init; }

    /// The event goes on after its hero has come.
    public bool GoesOn { get; init; }

    /// Whom it may be about; one after the other has a turn.
    public ObjectRarity HeroRarity { get; init; } = ObjectRarity.Legendary;
}
