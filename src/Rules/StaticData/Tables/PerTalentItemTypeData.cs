/*
 * Holds a value of T per TalentItemType, without overriding anything in the base class.
 */
using Game.Rewards.Items;

namespace Game.StaticData.Tables;

public sealed class PerTalentItemTypeData<T> : PerEnumData<TalentItemType, T>;
