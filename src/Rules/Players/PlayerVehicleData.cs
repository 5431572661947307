/*
 * Stores a vehicle's number and switch state for MemoryPack, which matches saved values to fields
 * by their order numbers.
 */
using MemoryPack;

namespace Game.Players;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerVehicleData
{
    [MemoryPackOrder(0)] public int number;
    [MemoryPackOrder(1)] public bool isOn;
}
