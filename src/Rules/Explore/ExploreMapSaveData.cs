/*
 * Keeps the saved progress in one land, with the state of its objects by id; asking for an unknown
 * id stores a new entry for it.
 */
using System.Numerics;
using MemoryPack;

namespace Game.Explore;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ExploreMapSaveData
{
    /// <summary>
    /// Null until a position is saved; ExploreMapObject.PlaceOf then falls back to the entrance.
    /// </summary>
    [MemoryPackOrder(0)] public Vector3? playerPosition;
    [MemoryPackOrder(1)] public Dictionary<string, ExploreObjectSaveData>? exploreObjectDataPerId;
    [MemoryPackOrder(2)] public bool? playerPartyShouldLookRight;

    [MemoryPackIgnore] public Dictionary<string, ExploreObjectSaveData> ExploreObjectDataPerId => exploreObjectDataPerId ??= [];

    public ExploreObjectSaveData GetOrCreateExploreObjectData(string uniqueId) =>
        ExploreObjectDataPerId.TryGetValue(uniqueId, out var known) ? known : ExploreObjectDataPerId[uniqueId] = new();
}
