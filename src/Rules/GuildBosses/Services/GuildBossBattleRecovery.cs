using Game.Cloud;
using Game.Identity;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.GuildBoss;

namespace Game.GuildBosses.Services;

/// Reports battles against guild bosses to the server if the game was terminated during them. Their damage is stored in a separate file until the report is
/// saved.
public sealed class GuildBossBattleRecovery(
    IGuildBossCrashRecoveryService crashRecovery, ISaveGameService saves, ILocalPlayerProvider players,
    ILocalArenaPlayerProvider arenaPlayers, IInternetConnectionManager connection,
    IGuildBossBackendServices backend, ITimeProvider clock, GuildBossReportSender reports, GuildBossInboxMessages inboxMessages) : IInitializable
{
    public void Initialize()
    {
        if (players.LocalPlayer != null) TryRecover().Forget();
    }

    /// Deletes the file with an interrupted guild boss battle, but only after the save with the battle's result was written to disk. `nonce` is the battle's
    /// id.
    public async Task ClearWhenSaved(string? nonce)
    {
        if (await saves.TrySaveDurably(forceCloudSave: true)) crashRecovery.ClearBattle(nonce);
    }

    async Task TryRecover()
    {
        if (await crashRecovery.TryLoadPendingRecovery() is not { } pending) return;
        if (players.LocalPlayer!.data.UnreportedGuildBossBattles.Exists(request => request.nonce == pending.nonce) || pending.lastKnownDamage < 1)
        {
            crashRecovery.ClearBattle(pending.nonce);
            return;
        }
        if (clock.Now.toRoundedTimestamp() - pending.startTimestamp is < 0 or > CRASH_RECOVERY_MAX_AGE_MS || string.IsNullOrEmpty(pending.cycleId))
        {
            await GiveUp();
            return;
        }
        var player = await arenaPlayers.LocalArenaPlayerAsync;
        if (string.IsNullOrEmpty(pending.guildId) || player.GuildId != pending.guildId)
        {
            await GiveUp();
            return;
        }
        await FrameSchedulerProvider.Current.Until(() => connection.IsConnectedToInternet);          // while waiting, the next battle may replace the file
        var cycle = await backend.GetCurrentCycleData(pending.category);
        if (!cycle.IsOk) return;                                  // the report is tried again at the next start of the game
        // If another cycle has begun since the battle, the report comes too late.
        if (cycle.Value.cycleData is not { } current || current.id != pending.cycleId && pending.startTimestamp < current.startTime)
        {
            await GiveUp();
            return;
        }
        // the time of the battle's start, since the weekly boss's cycle may have ended during the battle
        var request = GuildBossReportRequestData.CreateFromPendingRecoveryData(pending, pending.startTimestamp);
        using (saves.BeginTransaction())
        {
            reports.AddRecovered(request);
            inboxMessages.NotifyRecovered(pending);
        }
        await ClearWhenSaved(pending.nonce);
        reports.SendAgain().Forget();

        Task GiveUp()
        {
            inboxMessages.NotifyLost(pending);
            return ClearWhenSaved(pending.nonce);
        }
    }
}
