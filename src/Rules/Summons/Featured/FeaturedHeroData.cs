/*
 * Holds the settings for the hero that a summon event features, stored by MemoryPack order
 * numbers.
 */
using Game.Characters;
using MemoryPack;

namespace Game.Summons.Featured;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class FeaturedHeroData
{
    [MemoryPackOrder(0)] public FeaturedHeroType typeId;
    [MemoryPackOrder(1)] public int heroId;
    /// <summary>
    /// FeaturedSummonEventData multiplies this by the progressive multiplier. If the whole object
    /// is missing, 1 is used.
    /// </summary>
    [MemoryPackOrder(2)] public int weightMultiplier;
    [MemoryPackOrder(3)] public ObjectRarity[]? rarities;
    [MemoryPackOrder(4)] public int guaranteeHeroMaxTries;
    [MemoryPackOrder(5)] public bool shouldEventContinueAfterSuccessfulSummon;
}
