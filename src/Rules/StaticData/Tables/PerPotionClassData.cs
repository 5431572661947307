/*
 * Holds one value per potion class and registers its MemoryPack formatter.
 */
using Game.Rewards.Items;
using MemoryPack;

namespace Game.StaticData.Tables;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerPotionClassData<T> : PerEnumData<PotionClass, T>, IMemoryPackFormatterRegister
{
    /// <summary>
    /// The enum's numeric order decides where each value is stored.
    /// </summary>
    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerPotionClassData<T>, PotionClass, T>.Register(EnumValues);
}
