using Game.Rewards;

namespace Game.StaticData.Tables;

public sealed class PerRewardTypeData<T> : PerEnumData<RewardType, T>;
