/*
 * Holds a value of T per TierType and leaves the base class's behaviour unchanged.
 */
using Game.Arena;

namespace Game.StaticData.Tables;

public sealed class PerRuzOriTierData<T> : PerEnumData<TierType, T>;
