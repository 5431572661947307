using MemoryPack;

namespace Game.StaticData.Tables;

public interface IWeighted
{
    int Weight { get; }
}

/// A value and how likely it is drawn, beside the weights of the others.
[MemoryPackable(GenerateType.VersionTolerant)]
public sealed partial record Weighted<T> : IWeighted
{
    [MemoryPackOrder(0)] public int Weight { get; set; }
    [MemoryPackOrder(1)] public T? Value { get; set; }
}
