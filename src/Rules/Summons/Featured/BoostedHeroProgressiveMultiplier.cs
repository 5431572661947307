using MemoryPack;
using static Game.Wording.GameConsts.BoostedSummon;

namespace Game.Summons.Featured;

/// How much likelier a boosted hero has become. Saved numbers out of bounds count as the nearest one within.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BoostedHeroProgressiveMultiplier
{
    [MemoryPackOrder(0), MemoryPackInclude] int compoundMultiplier = 1;
    [MemoryPackOrder(1), MemoryPackInclude] int lastNotifiedMultiplier = 1;

    [MemoryPackIgnore] public int CompoundMultiplier { get => Clamp(compoundMultiplier); set => compoundMultiplier = Clamp(value); }
    [MemoryPackIgnore] public int LastNotifiedMultiplier { get => Clamp(lastNotifiedMultiplier); set => lastNotifiedMultiplier = Clamp(value); }

    /// The player hasn't heard of the last step yet.
    [MemoryPackIgnore] public bool ShouldNotify => CompoundMultiplier > LastNotifiedMultiplier;

    /// By one step, as far as it goes.
    public int TryIncreaseMultiplier() => ++CompoundMultiplier;

    public void MarkCurrentMultiplierNotified() => LastNotifiedMultiplier = CompoundMultiplier;

    public void DeepCopy(BoostedHeroProgressiveMultiplier other) =>
        (compoundMultiplier, lastNotifiedMultiplier) = (other.compoundMultiplier, other.lastNotifiedMultiplier);

    static int Clamp(int multiplier) => Math.Clamp(multiplier, 1, FEATURED_HERO_SUMMON_MAX_COMPOUNDED_MULTIPLIER);
}
