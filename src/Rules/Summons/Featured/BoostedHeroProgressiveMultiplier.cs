using MemoryPack;

namespace Game.Summons.Featured;

/// How much likelier a boosted hero has become. Saved numbers out of bounds count as the nearest one within.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BoostedHeroProgressiveMultiplier
{
    const int Max = 4;

    [MemoryPackOrder(0), MemoryPackInclude] int compoundMultiplier = 1;
    [MemoryPackOrder(1), MemoryPackInclude] int lastNotifiedMultiplier = 1;

    [MemoryPackIgnore] public int CompoundMultiplier { get => Clamp(compoundMultiplier); set => compoundMultiplier = Clamp(value); }
    [MemoryPackIgnore] public int LastNotifiedMultiplier { get => Clamp(lastNotifiedMultiplier); set => lastNotifiedMultiplier = Clamp(value); }

    static int Clamp(int multiplier) => Math.Clamp(multiplier, 1, Max);
}
