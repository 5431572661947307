using Game.Battles.Auras;

namespace Game.StaticData.Tables;

public sealed class PerAuraGameModeData<T> : PerEnumData<AuraGameModeCondition, T>
{
    /// Ignores values in the content for game modes that this version of the game doesn't know, instead of throwing an exception.
    protected override void SetUndefined(AuraGameModeCondition mode) { }
}
