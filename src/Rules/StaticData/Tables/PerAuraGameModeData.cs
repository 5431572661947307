using Game.Battles.Auras;

namespace Game.StaticData.Tables;

public sealed class PerAuraGameModeData<T> : PerEnumData<AuraGameModeCondition, T>
{
    /// A value under a number that no member has is ignored.
    protected override void SetUnplaced(AuraGameModeCondition mode) { }
}
