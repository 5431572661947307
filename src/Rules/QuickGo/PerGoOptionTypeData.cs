/*
 * Keys data by GoOptionType; undefined types are read through SwitchCaseUtils.UnhandledEnumValue,
 * and SetUndefined ignores them.
 */
using Game.StaticData.Tables;
using Infrastructure.Enums;

namespace Game.QuickGo;

public sealed class PerGoOptionTypeData<T> : PerEnumData<GoOptionType, T>
{
    protected override T GetUndefined(GoOptionType type) => SwitchCaseUtils.UnhandledEnumValue<GoOptionType, T>(type);
    protected override void SetUndefined(GoOptionType type) { }
}
