using Game.Cloud;
using Game.Identity;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.GuildBoss;

namespace Game.GuildBosses.Services;

/// Reports a battle during which the game was killed. Its damage is kept in a file of its own until the save has the report.
public sealed class GuildBossBattleRecovery(
    IGuildBossCrashRecoveryService file, ISaveGameService saves, ILocalPlayerProvider players,
    ILocalArenaPlayerProvider online, IInternetConnectionManager connection,
    IGuildBossBackendServices backend, ITimeProvider clock, GuildBossReportSender reports, GuildBossInboxMessages letters) : IInitializable
{
    public void Initialize()
    {
        if (players.LocalPlayer != null) TryRecover().Forget();
    }

    /// Deletes the file only when the save is on the disk. So a battle is never lost, whenever the game is killed.
    public async Task ClearWhenSaved(string? nonce)
    {
        if (await saves.TrySaveDurably(forceCloudSave: true)) file.ClearBattle(nonce);
    }

    async Task TryRecover()
    {
        if (await file.TryLoadPendingRecovery() is not { } pending) return;
        if (players.LocalPlayer!.data.UnreportedGuildBossBattles.Exists(request => request.nonce == pending.nonce) || pending.lastKnownDamage < 1)
        {
            file.ClearBattle(pending.nonce);
            return;
        }
        if (clock.Now.toRoundedTimestamp() - pending.startTimestamp is < 0 or > CRASH_RECOVERY_MAX_AGE_MS || string.IsNullOrEmpty(pending.cycleId))
        {
            await GiveUp();
            return;
        }
        var player = await online.LocalArenaPlayerAsync;
        if (string.IsNullOrEmpty(pending.guildId) || player.GuildId != pending.guildId)
        {
            await GiveUp();
            return;
        }
        await FrameScheduler.Current.Until(() => connection.IsConnectedToInternet);          // meanwhile the next battle may replace it in the file
        var cycle = await backend.GetCurrentCycleData(pending.category);
        if (!cycle.IsOk) return;                                  // the next start tries again
        // If the present cycle began after the battle, and isn't the battle's own, it is too late.
        if (cycle.Value.cycleData is not { } current || current.id != pending.cycleId && pending.startTimestamp < current.startTime)
        {
            await GiveUp();
            return;
        }
        var request = GuildBossReportRequestData.CreateFromPendingRecoveryData(pending, pending.startTimestamp);          // a rider's days may have ended
        using (saves.BeginTransaction())
        {
            reports.AddRecovered(request);
            letters.TellRecovered(pending);
        }
        await ClearWhenSaved(pending.nonce);
        reports.SendAgain().Forget();

        Task GiveUp()
        {
            letters.TellLost(pending);
            return ClearWhenSaved(pending.nonce);
        }
    }
}
