using Game.Characters;
using Infrastructure.Enums;

namespace Game.StaticData.Tables;

public sealed class PerFactionGroupData<T> : PerEnumData<FactionGroup, T>
{
    protected override T GetUnplaced(FactionGroup group) => SwitchCaseUtils.UnhandledEnumValue<FactionGroup, T>(group);
    protected override void SetUnplaced(FactionGroup group) => GetUnplaced(group);
}
