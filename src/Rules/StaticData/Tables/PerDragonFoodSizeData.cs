using Game.Rewards.Items;
using Infrastructure.Enums;

namespace Game.StaticData.Tables;

public sealed class PerDragonFoodSizeData<T> : PerEnumData<DragonFoodSize, T>
{
    protected override T GetUnplaced(DragonFoodSize size) => SwitchCaseUtils.UnhandledEnumValue<DragonFoodSize, T>(size);
    protected override void SetUnplaced(DragonFoodSize size) => GetUnplaced(size);        // reports the unknown size
}
