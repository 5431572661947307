using Game.Battles;
using Game.Battles.Results;
using Game.Completion;
using Game.Heroes.Book;
using Game.Identity;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Game.Stages;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.GuildBoss;

namespace Game.GuildBosses.Services;

/// Handles battles against guild bosses and reports their damage. The report is stored in the save until the server has accepted it.
public sealed class GuildBossBattleOutputHandler(
    ISaveGameService saves, IBattleCompletedHandler battles, ITimeProvider clock,
    IGuildBossDataManager bosses, ILocalPlayerProvider players, ILocalArenaPlayerProvider arenaPlayers,
    ICompletionScreenPayloadCreator payloads, IProjectContextSignalBus signals, IBattleStageAnalyticsManager analytics, IPlayerSideQuestManager missions,
    IBookOfHeroesKnownDataHelper book, IGuildBossCrashRecoveryService crashRecovery, GuildBossBattleRecovery recovery, GuildBossReportSender reports,
        GuildBossInboxMessages inboxMessages)
    : IBattleEvent, IInitializable, IDisposable
{
    public event Action? OnBattleReported { add => reports.OnBattleReported += value; remove => reports.OnBattleReported -= value; }

    public int Priority => 2;

    public void Initialize() => battles.SubscribeBattleEvent(this);
    public void Dispose() => battles.UnsubscribeBattleEvent(this);

    /// Reports the damage to a guild boss to the server after a battle, regardless of the battle's result. For aborted battles, GuildBossBattleRecovery does
    /// that.
    public void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo)
    {
        if (battleInfo.StageData is not GuildBossStageData || result == BattleInfoResult.BackendError) return;
        crashRecovery.FlushPendingWrite();                                 // the file keeps the damage until the report is saved
        if (result == BattleInfoResult.Retreat)
        {
            if (battleInfo.guildBossDamageData.maxHealth < 1) return;
        }
        else if (result is not (BattleInfoResult.Victory or BattleInfoResult.Defeat))
            throw new ArgumentOutOfRangeException(nameof(result), $"Unknown/Invalid {nameof(BattleInfoResult)}: {battleInfo.result}");
        ReportBattle(battleInfo).Forget();
    }

    async Task ReportBattle(BattleInfo battleInfo)
    {
        var request = GuildBossReportRequestData.Create(battleInfo, TimeOf(battleInfo));
        using (saves.BeginTransaction())
        {
            players.LocalPlayer!.data.UnreportedGuildBossBattles.Add(request);
            // guild bosses are marked as known after each battle, since they are rarely killed in a single one
            book.MarkNewKnownBosses(battleInfo.enemyPlayerStartingArmy);
            NotifyMissions(battleInfo);
        }
        recovery.ClearWhenSaved(request.nonce).Forget();

        if (!await reports.Send(request, isSilent: false))
        {
            await reports.SendAgain();
            return;
        }
        analytics.ReportStageEnded(battleInfo, BattleInfoResult.Victory, null, null);
        signals.TryFire(new ShowCompletionScreenSignal(CreatePayload(battleInfo)));
        missions.NotifyQueryMissions();                           // some missions depend on the best damage
        saves.Save();
    }

    /// The time at which a battle that has just ended is recorded. For a weekly boss it is never after the end of his cycle, so that a battle that took
    /// longer still counts.
    long TimeOf(BattleInfo battle)
    {
        var now = clock.Now.toRoundedTimestamp();
        return battle.guildBossCategory == GuildBossCategory.WeeklyGuildBoss
            && bosses.GetCurrentCycleData(battle.guildBossCategory) is { } cycle && cycle.bossType == battle.guildBossType
            ? Math.Min(now, cycle.endTime - 1000)
            : now;
    }

    /// Creates the content of the result screen after a battle against a guild boss. It shows neither experience nor fallen heroes, since heroes get none and
    /// can't be lost.
    CompletionScreenPayload CreatePayload(BattleInfo battle)
    {
        var party = new CompletionScreenCharactersData(battle.localPlayerStartingArmy,
            battle.localPlayerStartingArmy, RewardsPerCharacter: null, Survivors: null, battle.FriendlyDragon,
            battle.spawnToSummoner);
        return payloads.CreatePayloadStageVictory(battle, party, stars: null, completionRewards: null,
            firstTimeOnlyRewards: null, labeledRewards: null, didPlayerLevelUp: false,
            prevTopCompletionStats: null) with
        {
            ShouldShowHomeButton = false,
            CenteredContentTopLabelText = CompletionScreen.DamageDealt(battle.guildBossDamageData.damage),
            CenteredContentBottomLabelText = RewardText(battle),
        };
    }

    /// Describes the chest that the player has won with his damage to the guild boss. If he was removed from the guild during the battle, tells him so
    /// instead; the damage still counts for the guild.
    string RewardText(BattleInfo battle) => arenaPlayers.LocalArenaPlayer is { HasGuild: false } ? "Guilds.Removed".Translate()
        : bosses.GetCurrentBossData(battle.guildBossCategory, battle.guildBossType, battle.guildBossDifficulty) is { } record
            ? inboxMessages.RewardText(battle.guildBossType, battle.guildBossDifficulty, record.playerTotalDamage) : "";

    void NotifyMissions(BattleInfo battle)
    {
        missions.NotifyCountMission(new CountMissionGuildBossDamagePayload(battle.guildBossDamageData.damage,
            battle.guildBossDifficulty, battle.guildBossCategory, battle.guildBossType));
        missions.PlayerCompletedGuildBossFight();
        if (battle.guildBossCategory == GuildBossCategory.WeeklyGuildBoss)
            missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountFinishWeeklyGuildBossFight, 1));
    }
}
