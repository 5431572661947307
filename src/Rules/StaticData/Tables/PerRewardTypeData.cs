using Game.Rewards;
using Infrastructure.Enums;
using MemoryPack;

namespace Game.StaticData.Tables;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerRewardTypeData<T> : PerEnumData<RewardType, T>, IMemoryPackFormatterRegister
{
    protected override bool IsComparedByValues => true;

    /// A kind that is no more has nothing, and nobody needs to hear of it.
    protected override T GetUnplaced(RewardType type) => type.IsDeprecatedRewardType() ? default! : SwitchCaseUtils.UnhandledEnumValue<RewardType, T>(type);

    /// Three kinds that are no more keep their places.
    static void IMemoryPackFormatterRegister.RegisterFormatter() => PerEnumDataFormatter<PerRewardTypeData<T>, RewardType, T>.Register(
        [.. EnumValues.Select(type => (int)type).Concat([9, 21, 22]).Order()
            .Select(number => Enum.IsDefined((RewardType)number) ? (RewardType?)number : null)]);
}
