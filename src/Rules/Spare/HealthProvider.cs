using MemoryPack;

namespace Game.Spare;

/// A saved health value with its maximum and a label. The limits aren't checked.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class HealthProvider
{
    [MemoryPackOrder(0)] public string? label;
    [MemoryPackOrder(1)] public int currHealth;
    [MemoryPackOrder(2)] public int relativeMaxHealth;

    public void SetHealth(int current, int max) => (currHealth, relativeMaxHealth) = (current, max);
    public void AddHealth(int amount, int max) => SetHealth(currHealth + amount, max);
    public void ReduceHealth(int amount, int max) => AddHealth(-amount, max);
}
