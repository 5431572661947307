using Game.Rewards.Items;

namespace Game.StaticData.Tables;

public sealed class PerDragonFoodColorData<T> : PerEnumData<DragonFoodColor, T>;
