using Game.Rewards.Items;
using Game.StaticData.Tables;
using Infrastructure.Enums;

namespace Game.Spare;

public sealed class PerTalentItemTypeData<T> : PerEnumData<TalentItemType, T>
{
    protected override T GetUndefined(TalentItemType type) => Report(type, "GetData");
    protected override void SetUndefined(TalentItemType type) => Report(type, "SetData");

    /// Logs an error when a value is read or set for a type of talent item that has no place in this table. Each type is logged only once for reading and
    /// once for writing. Returns the default value.
    static T Report(TalentItemType type, string action) =>
        SwitchCaseUtils.LogErrorOnceAndReturn<T>($"Unhandled value {(int)type}", $"PerTalentItemTypeData.{action}.{(int)type}", default!);
}
