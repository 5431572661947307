using Game.Rewards;
using Infrastructure.Enums;
using MemoryPack;

namespace Game.StaticData.Tables;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerRewardTypeData<T> : PerEnumData<RewardType, T>, IMemoryPackFormatterRegister
{
    protected override bool IsComparedByValues => true;

    /// Returns the default value for types that were removed. Only unknown types are reported.
    protected override T GetUndefined(RewardType type) => type.IsDeprecatedRewardType() ? default! : SwitchCaseUtils.UnhandledEnumValue<RewardType, T>(type);

    /// Registers the serialization of the table. Keeps the places of three reward types that were removed.
    static void IMemoryPackFormatterRegister.RegisterFormatter() => PerEnumDataFormatter<PerRewardTypeData<T>, RewardType, T>.Register(
        [.. EnumValues.Select(type => (int)type).Concat([9, 21, 22]).Order()
            .Select(number => Enum.IsDefined((RewardType)number) ? (RewardType?)number : null)]);
}
