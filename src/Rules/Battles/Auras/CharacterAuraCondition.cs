/*
 * Decides whether an aura applies to a character in a given battle. IsValid needs two tests to
 * pass: the optional battle rule, which looks at the character, and IsValidInBattle, which
 * compares GameMode with the type of the battle's stage data. The two one-sided arena modes also
 * ask, through Owns, which player the character belongs to.
 */
using Game.Characters;
using Game.Players;
using Game.Stages;
using Infrastructure.Enums;

namespace Game.Battles.Auras;

public enum AuraGameModeCondition
{
    All,
    Campaign,
    Dungeons,
    PhantomPortal,
    GuildBoss,
    Vazovidi,
    /// <summary>
    /// Holds for the characters of enemyPlayer, whereas ArenaAtk holds for those of localPlayer. If
    /// that player is null, nobody qualifies.
    /// </summary>
    ArenaDef,
    ArenaAtk,
    ArenaAll,
}

public sealed class CharacterAuraCondition
{
    /// <summary>
    /// All is the enum's first value, so a condition that leaves this unset holds in every game
    /// mode.
    /// </summary>
    public AuraGameModeCondition GameMode { get; init; }

    /// The rule that characters must meet to get the aura. Null for all.
    public BattleRule? BattleRule { get; init; }

    /// <summary>
    /// Without a battle rule the left side compares null with false, which counts as passed, so the
    /// game mode alone decides.
    /// </summary>
    public bool IsValid(ICharacter character, BattleInfo battleInfo)
        => BattleRule?.IsCharacterValid(character) != false && IsValidInBattle(character, battleInfo);

    public bool IsValidInBattle(ICharacter character, BattleInfo battleInfo) => GameMode switch
    {
        AuraGameModeCondition.All => true,
        AuraGameModeCondition.Campaign => battleInfo.StageData is CampaignStageData,
        AuraGameModeCondition.Dungeons => battleInfo.StageData is RovuvodeStageData { IsPortalStage: false },
        AuraGameModeCondition.PhantomPortal => battleInfo.StageData is RovuvodeStageData { IsPortalStage: true },
        AuraGameModeCondition.GuildBoss => battleInfo.StageData is GuildBossStageData,
        AuraGameModeCondition.Vazovidi => battleInfo.StageData is VazovidiStageData,
        AuraGameModeCondition.ArenaDef => battleInfo.StageData is RuzOriBattleStageData && Owns(battleInfo.enemyPlayer, character),
        AuraGameModeCondition.ArenaAtk => battleInfo.StageData is RuzOriBattleStageData && Owns(battleInfo.localPlayer, character),
        AuraGameModeCondition.ArenaAll => battleInfo.StageData is RuzOriBattleStageData,
        _ => SwitchCaseUtils.UnhandledEnumValue(GameMode, false),
    };

    /// True if the character belongs to the player. Checks the dragon separately, since it isn't in the player's list.
    static bool Owns(IPlayer? player, ICharacter character)
        => character.IsDragon ? player?.Dragon == character : player?.AllCharacters.Contains(character) == true;
}
