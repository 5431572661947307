using System.Text.Json.Serialization;
using Game.Cloud;
using Game.Rewards;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Summons.Featured;

/// A temporary event of a summon, such as a boosted hero, as received from the server. Isn't changed afterwards.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class FeaturedSummonEventDto : IEquatable<FeaturedSummonEventDto>
{
    [MemoryPackOrder(0)] public string? id;
    [MemoryPackOrder(1)] public long startTime;
    [MemoryPackOrder(2)] public long endTime;
    [MemoryPackOrder(3)] public int summonId;
    [MemoryPackOrder(4)] public string? minAppVersion;
    [MemoryPackOrder(5)] public PerRarityData<float>? categoryProbabilityMap;
    [MemoryPackOrder(6), JsonIgnore] public RewardProbability[]? configuration; // only sent by old servers
    [MemoryPackOrder(7)] public FeaturedHeroData? featuredHeroData;
    [MemoryPackOrder(8)] public UI? ui;
    [MemoryPackOrder(9)] public FeaturedSummonType eventType;
    [MemoryPackOrder(10)] public FactionBoostData? factionBoostData;
    [MemoryPackOrder(11)] public int saleBonus;

    /// True if this summon event is running and this version of the game supports it. False if the event's minimum version is invalid.
    public bool IsRelevant(ITimeProvider? timeProvider = null) =>
        IsRunning(timeProvider) && Version.TryParse(minAppVersion, out var lowest) && GameConsts.System.APP_VERSION >= lowest;

    public bool IsRunning(ITimeProvider? timeProvider = null) => startTime.isInPast(timeProvider) && endTime.isInFuture(timeProvider);

    /// True if the events have different heroes or factions, so that the possible rewards must be created again.
    public bool ShouldRegenerateDueToEquality(FeaturedSummonEventDto other) =>
        eventType != other.eventType || !AreAlike(featuredHeroData, other.featuredHeroData) || !AreAlike(factionBoostData, other.factionBoostData);

    public bool Equals(FeaturedSummonEventDto? other) => other != null && AreAlike(this, other);
    public override bool Equals(object? other) => Equals(other as FeaturedSummonEventDto);
    public override int GetHashCode() => id?.GetHashCode() ?? 0;

    /// Compares the objects by their JSON text.
    static bool AreAlike<T>(T one, T other) => BackendJsonSerializer.Write(one) == BackendJsonSerializer.Write(other);
}
