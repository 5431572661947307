using Game.Battles.Auras;

namespace Game.StaticData.Tables;

public sealed class PerAuraGameModeData<T> : PerEnumData<AuraGameModeCondition, T>
{
    /// Ignores values for unknown enum members.
    protected override void SetUnplaced(AuraGameModeCondition mode) { }
}
