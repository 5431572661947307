using Game.Battles.Auras;

namespace Game.StaticData.Tables;

public sealed class PerAuraGameModeData<T> : PerEnumData<AuraGameModeCondition, T>
{
    /// Ignores entries for game modes that aren't members of the enum, instead of throwing an exception.
    protected override void SetUnplaced(AuraGameModeCondition mode) { }
}
