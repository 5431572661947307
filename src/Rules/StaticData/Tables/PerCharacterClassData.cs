/*
 * Holds one value per character class and registers its MemoryPack formatter.
 */
using Game.Characters;
using MemoryPack;

namespace Game.StaticData.Tables;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerCharacterClassData<T> : PerEnumData<CharacterClasses, T>, IMemoryPackFormatterRegister
{
    /// <summary>
    /// Values are stored in the order of EnumValues, which is by number.
    /// </summary>
    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerCharacterClassData<T>, CharacterClasses, T>.Register(EnumValues);
}
