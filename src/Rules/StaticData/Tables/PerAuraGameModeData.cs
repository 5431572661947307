using Game.Battles.Auras;

namespace Game.StaticData.Tables;

public sealed class PerAuraGameModeData<T> : PerEnumData<AuraGameModeCondition, T>
{
    /// What is stored under a number that nobody bears is passed over.
    protected override void SetUnplaced(AuraGameModeCondition mode) { }
}
