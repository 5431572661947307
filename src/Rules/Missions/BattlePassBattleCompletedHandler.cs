/*
 * Turns one finished battle into a series of count payloads for the side quest manager. Initialize
 * subscribes to the completion signal, and Report then derives the statistics and sends the
 * payloads within one save transaction. Boss defeats, victory-only counts and wins without losses
 * each need to pass a further condition on the way.
 */
using Game.Arena;
using Game.Battles;
using Game.Characters;
using Game.Completion.Counts;
using Game.Saves;
using Game.Stages;
using Infrastructure.Diagnostics;
using Infrastructure.Signals;

namespace Game.Missions;

/// Reports every battle to the quests that count battles, not only to those of the battle pass. Arena battles that end after their cycle are left out.
public sealed class BattlePassBattleCompletedHandler(
    IPlayerSideQuestManager sideQuestManager, IProjectContextSignalBus signalBus, ISaveGameService saveGameService, IRuzOriStatsService ruzOriStatsService)
    : SignalListenerBase
{
    public override void Initialize() => listening.To<BattleCompletedSignal>(signalBus, signal => Report(signal.result, signal.battleInfo));

    public void Report(BattleInfoResult result, BattleInfo battle)
    {
        var isArena = battle.RuzOriBattleInfo != null;
        // Returns before the transaction opens, so such a battle adds nothing, not even to quests
        // unrelated to the arena.
        if (isArena && !ruzOriStatsService.IsCycleInProgress)
        {
            BugsnagWrapper.Breadcrumb("Arena cycle ended, won't notify missions for this battle.");
            return;
        }
        // The using declaration keeps the transaction open until the method ends, early return
        // included, so the counts below share it.
        using var transaction = saveGameService.BeginTransaction();
        var (statistics, isWon) = (new BattleStatisticsQuery(battle), result == BattleInfoResult.Victory);
        sideQuestManager.NotifyCountMission(new CountMissionBattleQueryPayload(statistics, result, isArena));
        // The victory itself is the proof of defeat: each boss in the enemy's starting army is
        // reported, so two bosses give two reports.
        if (isWon)
            foreach (var boss in battle.enemyPlayerStartingArmy.Where(enemy => enemy.Type == CharacterTypes.CharacterTypeBoss)) ReportDefeat(boss, battle);

        Count(MissionType.CountHitLargeSizeBosses, statistics.GetLargeBossesHitAmount(null));
        Count(MissionType.CountDefeatMinions, statistics.GetMinionsKilledAmount(null, null));
        Count(MissionType.CountSummonMinions, statistics.GetSummonedMinionsAmount());
        Count(MissionType.CountGiveExtraTurnToAllies, statistics.GetExtraTurnsGivenAmount());
        if (isWon) ReportVictory(battle, statistics);
        // Shield payloads bypass Count and are therefore sent even when the amount is 0.
        sideQuestManager.NotifyCountMission(new CountShieldPayload(IsDestroy: true, statistics.GetShieldsDestroyed()));
        sideQuestManager.NotifyCountMission(new CountShieldPayload(IsDestroy: false, statistics.GetShieldsGained()));
        if (!isWon || battle.localPlayerLosses.Count > 0) return;
        if (isArena) Count(MissionType.CountWinArenaBattlesWithoutLosingHeroes, 1);
        if (battle.TowersArenaBattleInfo != null) Count(MissionType.CountWinTowersArenaBattlesWithoutLosingHeroes, 1);
    }

    void ReportVictory(BattleInfo battle, BattleStatisticsQuery statistics)
    {
        // Debuffs on bosses count only after a victory, whereas hits on large bosses count in
        // Report after a defeat too.
        Count(MissionType.CountApplyDebuffsOnBosses, statistics.GetStatusAppliedAmount(
            Characters.Statuses.CharacterStatusBaseData.StatusEffectType.Debuff, BattleRule.CreateCharacterTypeRequirement(CharacterTypes.CharacterTypeBoss)));
        if (!battle.IsMultiBattle) return;
        Count(MissionType.CountWinBattlesUsingMultiBattle, 1);
        if (battle.StageData is RovuvodeStageData dungeon)
            sideQuestManager.NotifyCountMission(new CountDungeonMultiBattleMissionPayload(dungeon.LevelIndex, dungeon.RovuvodeType));
    }

    void ReportDefeat(ICharacter boss, BattleInfo battle)
    {
        // One boss can match several kinds: a big boss of the Dragons faction in a campaign stage
        // sends three payloads, for CampaignBosses, Dragons and LargeSizedBosses.
        foreach (var kind in Enum.GetValues<BossType>())
            if (kind.Includes(boss.Faction, boss.IsBigCharacter, battle.StageData is CampaignStageData))
                sideQuestManager.NotifyCountMission(new CountDefeatBossMissionPayload(kind));
    }

    void Count(MissionType type, int amount)
    {
        if (amount > 0) sideQuestManager.NotifyCountMission(new CountGenericMissionPayload(type, amount));
    }
}
