using Game.Rewards.Items;

namespace Game.StaticData.Tables;

public sealed class PerDragonFoodSizeData<T> : PerEnumData<DragonFoodSize, T>;
