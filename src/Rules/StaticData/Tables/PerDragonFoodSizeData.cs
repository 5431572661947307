/*
 * Holds one value per dragon food size; reading or setting an undefined size goes to
 * UnhandledEnumValue instead of the base class's exception.
 */
using Game.Rewards.Items;
using Infrastructure.Enums;

namespace Game.StaticData.Tables;

public sealed class PerDragonFoodSizeData<T> : PerEnumData<DragonFoodSize, T>
{
    protected override T GetUndefined(DragonFoodSize size) => SwitchCaseUtils.UnhandledEnumValue<DragonFoodSize, T>(size);
    protected override void SetUndefined(DragonFoodSize size) => GetUndefined(size);        // reports the unknown size
}
