using Game.StaticData.Tables;

namespace Game.Empire;

public sealed class PerKingdomStructureTypeData<T> : PerEnumData<KingdomStructureType, T>
{
    /// The player builds the castle himself, so it is none of the houses.
    static readonly KingdomStructureType[] houses = [.. EnumValues.Where(type => type != KingdomStructureType.Castle)];

    protected override IReadOnlyList<KingdomStructureType> Order => houses;
    protected override bool HasPlaceFor(KingdomStructureType type) => houses.Contains(type);
}
