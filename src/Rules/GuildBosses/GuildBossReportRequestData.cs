/*
 * Carries the outcome of one guild boss battle in a form that MemoryPack can save. Create fills it
 * from a battle that has just ended, and CreateFromPendingRecoveryData from the last state
 * recorded for an interrupted one. Both leave the timestamp to the caller and set the same
 * members, so a new member has to be filled in both.
 */
using Game.Battles;
using Game.Characters;
using Game.Players;
using MemoryPack;

namespace Game.GuildBosses;

/// The report of a finished battle against a guild boss, kept until the server has accepted it.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildBossReportRequestData
{
    /// <summary>
    /// The order numbers identify the members in saved data, so a number must not be changed or
    /// given to another member.
    /// </summary>
    [MemoryPackOrder(0)] public GuildBossType bossType;
    [MemoryPackOrder(1)] public GuildBossDifficulty difficulty;
    [MemoryPackOrder(2)] public int damage;
    [MemoryPackOrder(3)] public int bossMaxHealth;
    [MemoryPackOrder(4)] public int energySpent;
    [MemoryPackOrder(5)] public int power;
    [MemoryPackOrder(6)] public string[]? characters;
    [MemoryPackOrder(7)] public long timestamp;
    [MemoryPackOrder(8)] public string? nonce;
    [MemoryPackOrder(9)] public BattleInfoResult battleResult;
    [MemoryPackOrder(10)] public string? dragon;
    /// <summary>
    /// Data saved without this member reads as DailyGuildBoss, the enum's zero value.
    /// </summary>
    [MemoryPackOrder(11)] public GuildBossCategory category;

    /// <summary>
    /// The nonce is the one that TryBeginBattle stored in the battle. If there is none, a new GUID
    /// takes its place, so calling this twice for such a battle gives two different nonces.
    /// </summary>
    public static GuildBossReportRequestData Create(BattleInfo battle, long timestamp) => new()
    {
        category = battle.guildBossCategory,
        bossType = battle.guildBossType,
        difficulty = battle.guildBossDifficulty,
        damage = battle.guildBossDamageData.damage,
        bossMaxHealth = battle.guildBossDamageData.maxHealth,
        energySpent = 1,
        power = PowerCalculationHelper.CalcPartyStrength(battle.localPlayerStartingArmy, battle.FriendlyDragon),
        characters = ToDisplayJson(battle.localPlayerStartingArmy),
        dragon = ToDisplayJson(battle.FriendlyDragon),
        timestamp = timestamp,
        battleResult = battle.result,
        nonce = battle.guildBossNonce ?? $"{Guid.NewGuid()}",
    };

    /// <summary>
    /// The result is derived from the last recorded hit: a kill counts as Victory, anything else as
    /// Defeat. The party was already converted to JSON when the record was made, so it is copied,
    /// with an empty array in place of null.
    /// </summary>
    public static GuildBossReportRequestData CreateFromPendingRecoveryData(GuildBossPendingBattleData pending, long timestamp) => new()
    {
        category = pending.category,
        bossType = pending.bossType,
        difficulty = pending.difficulty,
        damage = pending.lastKnownDamage,
        bossMaxHealth = pending.bossMaxHealth,
        energySpent = 1,
        power = pending.power,
        characters = pending.characters ?? [],
        dragon = pending.dragon,
        timestamp = timestamp,
        battleResult = pending.lastKnownDidKill ? BattleInfoResult.Victory : BattleInfoResult.Defeat,
        nonce = pending.nonce,
    };

    internal static string[] ToDisplayJson(IEnumerable<ICharacter> party) => [.. party.Select(hero => hero.Data.GetMinimalDisplayDataJson())];
    /// <summary>
    /// Null if there is no dragon, since a party can fight without one.
    /// </summary>
    internal static string? ToDisplayJson(ICharacter? dragon) => dragon?.Data?.GetMinimalDisplayDataJson();
}
