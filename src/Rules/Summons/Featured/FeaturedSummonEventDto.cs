using System.Text.Json.Serialization;
using Game.Cloud;
using Game.Rewards;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Summons.Featured;

/// An event of a summon, as the server tells of it. It never changes: the server sends a new one instead.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class FeaturedSummonEventDto : IEquatable<FeaturedSummonEventDto>
{
    [MemoryPackOrder(0)] public string? id;
    [MemoryPackOrder(1)] public long startTime;
    [MemoryPackOrder(2)] public long endTime;
    [MemoryPackOrder(3)] public int summonId;
    [MemoryPackOrder(4)] public string? minAppVersion;
    [MemoryPackOrder(5)] public PerRarityData<float>? categoryProbabilityMap;
    [MemoryPackOrder(6), JsonIgnore] public RewardProbability[]? configuration; // of old servers
    [MemoryPackOrder(7)] public FeaturedHeroData? featuredHeroData;
    [MemoryPackOrder(8)] public UI? ui;
    [MemoryPackOrder(9)] public FeaturedSummonType eventType;
    [MemoryPackOrder(10)] public FactionBoostData? factionBoostData;
    [MemoryPackOrder(11)] public int saleBonus;

    /// Runs now, and this version of the game knows how. One whose version can't be read is nobody's.
    public bool IsRelevant(ITimeProvider? timeProvider = null) =>
        IsRunning(timeProvider) && Version.TryParse(minAppVersion, out var lowest) && GameConsts.System.APP_VERSION >= lowest;

    public bool IsRunning(ITimeProvider? timeProvider = null) => startTime.isInPast(timeProvider) && endTime.isInFuture(timeProvider);

    /// Is about something else than the other, so that the pool must be made anew.
    public bool ShouldRegenerateDueToEquality(FeaturedSummonEventDto other) =>
        eventType != other.eventType || !AreAlike(featuredHeroData, other.featuredHeroData) || !AreAlike(factionBoostData, other.factionBoostData);

    public bool Equals(FeaturedSummonEventDto? other) => other != null && AreAlike(this, other);
    public override bool Equals(object? other) => Equals(other as FeaturedSummonEventDto);
    public override int GetHashCode() => id?.GetHashCode() ?? 0;

    /// Compares the texts that the server would write for them.
    static bool AreAlike<T>(T one, T other) => BackendJsonSerializer.Write(one) == BackendJsonSerializer.Write(other);
}
