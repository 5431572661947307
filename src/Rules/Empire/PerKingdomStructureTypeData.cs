using Game.StaticData.Tables;

namespace Game.Empire;

public sealed class PerKingdomStructureTypeData<T> : PerEnumData<KingdomStructureType, T>
{
    /// All buildings except for the castle, which the player builds himself.
    static readonly KingdomStructureType[] houses = [.. EnumValues.Where(type => type != KingdomStructureType.Castle)];

    protected override IReadOnlyList<KingdomStructureType> Order => houses;
    protected override bool HasPlaceFor(KingdomStructureType type) => houses.Contains(type);
}
