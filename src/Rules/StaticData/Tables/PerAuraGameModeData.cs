using Game.Battles.Auras;

namespace Game.StaticData.Tables;

public sealed class PerAuraGameModeData<T> : PerEnumData<AuraGameModeCondition, T>;
