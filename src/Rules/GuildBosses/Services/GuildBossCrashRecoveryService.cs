using Game.Battles;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Logging;
using Infrastructure.Storage;
using MemoryPack;

namespace Game.GuildBosses.Services;

/// Stores the running battle in a separate file, so that its damage counts even if the game is terminated.
public interface IGuildBossCrashRecoveryService
{
    /// Begins to store a battle against a guild boss, so that its damage counts even if the game is terminated. Returns the unique id under which the battle
    /// will be reported.
    string BeginBattle(BattleInfo battle, string? cycleId, string? guildId);
    void UpdateBossDamage(int damage, bool didKill, int bossMaxHealth);
    void FlushPendingWrite();
    /// Deletes the stored battle against a guild boss. If a nonce is given, which identifies a battle, any other stored battle is kept.
    void ClearBattle(string? nonce = null);
    Task<GuildBossPendingBattleData?> TryLoadPendingRecovery();
}

/// Stores the running battle against a guild boss in a file, so that its damage counts even after a crash. The file is written in a background task, one
/// change after another.
sealed class GuildBossCrashRecoveryService(ITimeProvider clock, IDisk? disk = null) : IGuildBossCrashRecoveryService
{
    public const string FILE_NAME = "guild_boss_pending_battle.bin";
    const int WRITE_THROTTLE_SECONDS = 3;

    readonly IDisk disk = disk ?? new Disk();
    readonly Lock mutex = new();
    readonly string path = Path.Combine(VududuzAndroidUtils.FilesDirPath, FILE_NAME);
    GuildBossPendingBattleData? currentBattle;
    long lastWriteTimestamp;
    bool diskWriteDisabled;

    /// Completes when the running battle against a guild boss is stored on the disk.
    internal Task PendingWrites { get; private set; } = Task.CompletedTask;

    public string BeginBattle(BattleInfo battle, string? cycleId, string? guildId)
    {
        var pendingBattle = new GuildBossPendingBattleData
        {
            category = battle.guildBossCategory,
            bossType = battle.guildBossType,
            difficulty = battle.guildBossDifficulty,
            cycleId = cycleId,
            guildId = guildId,
            power = PowerCalculationHelper.CalcPartyStrength(battle.localPlayerStartingArmy, battle.FriendlyDragon),
            characters = GuildBossReportRequestData.ToDisplayJson(battle.localPlayerStartingArmy),
            dragon = GuildBossReportRequestData.ToDisplayJson(battle.FriendlyDragon),
            startTimestamp = clock.Now.toRoundedTimestamp(),
            nonce = $"{Guid.NewGuid()}",
        };
        lock (mutex)
        {
            (currentBattle, diskWriteDisabled) = (pendingBattle, false);
            WriteFile();
        }
        return pendingBattle.nonce;
    }

    public void UpdateBossDamage(int damage, bool didKill, int bossMaxHealth)
    {
        lock (mutex)
        {
            if (currentBattle is not { } battle) return;
            var isKillNew = didKill != battle.lastKnownDidKill;
            if (damage <= battle.lastKnownDamage && !isKillNew && bossMaxHealth == battle.bossMaxHealth) return;
            (battle.lastKnownDamage, battle.lastKnownDidKill) = (damage, didKill);
            if (bossMaxHealth >= 1) battle.bossMaxHealth = bossMaxHealth;
            if (isKillNew || clock.Now.toRoundedTimestamp() - lastWriteTimestamp >= WRITE_THROTTLE_SECONDS * 1000) WriteFile();
        }
    }

    public void FlushPendingWrite()
    {
        lock (mutex) if (currentBattle != null) WriteFile();
    }

    public void ClearBattle(string? nonce)
    {
        lock (mutex)
        {
            if (nonce != null && currentBattle is { } known && known.nonce != nonce) return;
            var isKnown = nonce == null || currentBattle != null;
            currentBattle = null;
            EnqueueFileWork(() =>
            {
                if (disk.Exists(path) && (isKnown || Read(isQuiet: true) is not { } left || left.nonce == nonce)) disk.Delete(path);
            }, "DeleteFile");
        }
    }

    public Task<GuildBossPendingBattleData?> TryLoadPendingRecovery()
    {
        GuildBossPendingBattleData? found = null;
        lock (mutex)
        {
            EnqueueFileWork(() => found = Read(isQuiet: false), "DeleteFile");
            return PendingWrites.ContinueWith(_ => found, TaskScheduler.Default);
        }
    }

    /// Reads the battle against a guild boss that was running when the game was closed. Null if there is none or if the file is damaged. With isQuiet, a
    /// damaged file is neither reported nor deleted. Must not run at the same time as other operations on the file.
    GuildBossPendingBattleData? Read(bool isQuiet)
    {
        try { return disk.Exists(path) ? MemoryPackSerializer.Deserialize<GuildBossPendingBattleData>(disk.Read(path)) : null; }
        catch (Exception e)
        {
            if (isQuiet) return null;
            VududuzLogger.LogReportedError($"GuildBossCrashRecoveryService.TryLoadPendingRecovery failed: {e}");
            disk.Delete(path);
            return null;
        }
    }

    /// Writes the running guild boss battle to its file. The file is replaced atomically, so that the previous version remains if the game is terminated
    /// meanwhile.
    void WriteFile()
    {
        if (diskWriteDisabled) return;
        var bytes = MemoryPackSerializer.Serialize(currentBattle);
        lastWriteTimestamp = clock.Now.toRoundedTimestamp();
        EnqueueFileWork(() => disk.Replace(path, bytes), "WriteFile");
    }

    void EnqueueFileWork(Action work, string name) => PendingWrites = PendingWrites.ContinueWith(_ =>
    {
        try { work(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException && name == "WriteFile")
        {
            diskWriteDisabled = true;
            VududuzLogger.LogReportedErrorOnce($"GuildBossCrashRecoveryService.WriteFile failed (disk I/O): {e}", "guild-boss-crash-recovery-write-io");
        }
        catch (Exception e)
        {
            lastWriteTimestamp = 0;                               // so that the next hit writes the file again
            VududuzLogger.LogReportedError($"GuildBossCrashRecoveryService.{name} failed: {e}");
        }
    }, TaskScheduler.Default);
}
