using Game.StaticData.Tables;

namespace Game.Empire;

public sealed class PerKingdomStructureTypeData<T> : PerEnumData<KingdomStructureType, T>
{
    /// All types except for the castle, which is one of the buildings that the player builds: see EmpireStructureType.
    static readonly KingdomStructureType[] buildings = [.. EnumValues.Where(type => type != KingdomStructureType.Castle)];

    protected override IReadOnlyList<KingdomStructureType> Order => buildings;
    protected override bool HasSlot(KingdomStructureType type) => buildings.Contains(type);
}
