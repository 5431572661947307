using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Dungeons;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerRovuvodeTypeData<T> : PerEnumData<RovuvodeType, T>, IMemoryPackFormatterRegister
{
    static readonly RovuvodeType[] accessories = [RovuvodeType.Forsaken, RovuvodeType.Ironbound, RovuvodeType.Ravagers, RovuvodeType.Wildfolk];

    /// Registers the order in which the values for the types of dungeons are saved. For compatibility with saved games, those of the accessory dungeons are
    /// stored in this order, all others at the position of their enum value.
    static void IMemoryPackFormatterRegister.RegisterFormatter()
    {
        var places = new RovuvodeType?[42];
        foreach (var type in EnumValues) places[(int)type] = type;
        for (var i = 0; i < accessories.Length; i++) places[(int)RovuvodeType.Ironbound + i] = accessories[i];
        PerEnumDataFormatter<PerRovuvodeTypeData<T>, RovuvodeType, T>.Register(places);
    }
}
