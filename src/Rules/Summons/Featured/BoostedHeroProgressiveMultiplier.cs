using MemoryPack;
using static Game.Wording.GameConsts.BoostedSummon;

namespace Game.Summons.Featured;

/// The factor by which the hero featured by a summoning event has become more likely to be summoned. Invalid saved values are limited to the valid range.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BoostedHeroProgressiveMultiplier
{
    [MemoryPackOrder(0), MemoryPackInclude] int compoundMultiplier = 1;
    [MemoryPackOrder(1), MemoryPackInclude] int lastNotifiedMultiplier = 1;

    [MemoryPackIgnore] public int CompoundMultiplier { get => Clamp(compoundMultiplier); set => compoundMultiplier = Clamp(value); }
    [MemoryPackIgnore] public int LastNotifiedMultiplier { get => Clamp(lastNotifiedMultiplier); set => lastNotifiedMultiplier = Clamp(value); }

    /// True if the factor for the featured hero's chance has increased since the player was last told about it.
    [MemoryPackIgnore] public bool ShouldNotify => CompoundMultiplier > LastNotifiedMultiplier;

    /// Increases the factor for the boosted hero's chance by 1, up to its maximum, and returns it. Called when a summon has given another legendary hero.
    public int TryIncreaseMultiplier()
    {
        CompoundMultiplier++;
        return CompoundMultiplier;
    }

    public void MarkCurrentMultiplierNotified() => LastNotifiedMultiplier = CompoundMultiplier;

    public void DeepCopy(BoostedHeroProgressiveMultiplier other) =>
        (compoundMultiplier, lastNotifiedMultiplier) = (other.compoundMultiplier, other.lastNotifiedMultiplier);

    static int Clamp(int multiplier) => Math.Clamp(multiplier, 1, FEATURED_HERO_SUMMON_MAX_COMPOUNDED_MULTIPLIER);
}
