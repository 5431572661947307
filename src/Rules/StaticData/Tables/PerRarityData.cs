/*
 * Holds a value of T per ObjectRarity and passes the same OBJECT_RARITY_ORDER to the base class
 * and to the formatter, so a change of that list affects both.
 */
using Game.Characters;
using MemoryPack;

namespace Game.StaticData.Tables;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerRarityData<T> : PerEnumData<ObjectRarity, T>, IMemoryPackFormatterRegister
{
    protected override bool IsComparedByValues => true;
    protected override IReadOnlyList<ObjectRarity> Order => ObjectRarityExtension.OBJECT_RARITY_ORDER;

    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerRarityData<T>, ObjectRarity, T>.Register(ObjectRarityExtension.OBJECT_RARITY_ORDER);
}
