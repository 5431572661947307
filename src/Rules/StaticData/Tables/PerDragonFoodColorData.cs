using Game.Rewards.Items;
using Infrastructure.Enums;

namespace Game.StaticData.Tables;

public sealed class PerDragonFoodColorData<T> : PerEnumData<DragonFoodColor, T>
{
    protected override T GetUnplaced(DragonFoodColor color) => SwitchCaseUtils.UnhandledEnumValue<DragonFoodColor, T>(color);
    protected override void SetUnplaced(DragonFoodColor color) => GetUnplaced(color);
}
