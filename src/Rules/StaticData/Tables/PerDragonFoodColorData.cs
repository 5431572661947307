/*
 * Holds one value per dragon food colour and passes undefined colours to UnhandledEnumValue.
 */
using Game.Rewards.Items;
using Infrastructure.Enums;

namespace Game.StaticData.Tables;

public sealed class PerDragonFoodColorData<T> : PerEnumData<DragonFoodColor, T>
{
    protected override T GetUndefined(DragonFoodColor color) => SwitchCaseUtils.UnhandledEnumValue<DragonFoodColor, T>(color);
    /// <summary>
    /// Called for the report; the returned value is dropped.
    /// </summary>
    protected override void SetUndefined(DragonFoodColor color) => GetUndefined(color);
}
