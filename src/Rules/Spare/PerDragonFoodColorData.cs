/*
 * A table with one value per dragon food colour.
 */
using Game.Rewards.Items;
using Game.StaticData.Tables;
using Infrastructure.Enums;

namespace Game.Spare;

public sealed class PerDragonFoodColorData<T> : PerEnumData<DragonFoodColor, T>
{
    protected override T GetUndefined(DragonFoodColor color) => SwitchCaseUtils.UnhandledEnumValue<DragonFoodColor, T>(color);
    /// <summary>
    /// Setting takes the same path as reading, so both treat an undefined colour alike.
    /// </summary>
    protected override void SetUndefined(DragonFoodColor color) => GetUndefined(color);
}
