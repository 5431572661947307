/*
 * Holds one value per faction group and passes undefined groups to UnhandledEnumValue.
 */
using Game.Characters;
using Infrastructure.Enums;

namespace Game.StaticData.Tables;

public sealed class PerFactionGroupData<T> : PerEnumData<FactionGroup, T>
{
    protected override T GetUndefined(FactionGroup group) => SwitchCaseUtils.UnhandledEnumValue<FactionGroup, T>(group);
    /// <summary>
    /// Setting is reported in the same way as reading.
    /// </summary>
    protected override void SetUndefined(FactionGroup group) => GetUndefined(group);
}
