using Game.Stages;

namespace Game.Battles.Auras;

public enum AuraGameModeCondition
{
    All,
    Campaign,
    Dungeons,
    PhantomPortal,
    GuildBoss,
    Vazovidi,
    ArenaDef,
    ArenaAtk,
    ArenaAll,
}

public sealed class CharacterAuraCondition
{
    public AuraGameModeCondition GameMode { get; init; }

    /// Whom the aura reaches; everybody, if there is none.
    public BattleRule? BattleRule { get; init; }
}
