/*
 * Closes a battle: settles the losses, stores the result and, after a victory, plays the
 * celebration. The stored result acts as a switch between the methods. TakeWholePartyAsLost and
 * RecordResult work only while it is NotSet, so the losses must be taken first, and HealParty
 * works only once it is set.
 */
using Game.Characters;
using Game.GuildBosses;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Battles.Flow;

public sealed partial class BattleEngine
{
    const string GuildBossConfigKey = "gb";

    async ValueTask EndBattle(BattleInfoResult result, CancellationToken cancellationToken)
    {
        if (result != BattleInfoResult.Victory) TakeWholePartyAsLost();
        RecordResult(result);                                     // before the victory animation, during which the player may leave
        if (result == BattleInfoResult.Victory) await Celebrate(cancellationToken);
    }

    async ValueTask Celebrate(CancellationToken cancellationToken)
    {
        foreach (var character in State.FriendlyActingCharacters) battle.BattleMapVisuals.AnimateCharacterCelebrate(character);
        if (State.FriendlyDragon is { } friend) battle.BattleMapVisuals.AnimateCharacterCelebrate(friend);
        // Not awaited, so the dragon's death plays alongside the celebration.
        if (State.EnemyDragon is { } enemy) battle.BattleMapVisuals.AnimateCharacterDeath(enemy, cancellationToken).Forget();
        if (State.IsInstantBattle) return;

        await Wait(DELAY_AFTER_WIN_MS, cancellationToken);
        if (battle.BattleMapManager.BattleMapData.ShouldAnimateExit) await LeaveByExit(cancellationToken);
    }

    /// Stores the battle's result. Later calls have no effect.
    void RecordResult(BattleInfoResult result)
    {
        var info = battle.BattleInfo;
        if (info.result != BattleInfoResult.NotSet) return;
        Clock.Stop();
        // A victory before any turn was counted is stored as 1 turn, a defeat at that point as 0.
        var turns = result == BattleInfoResult.Victory ? Math.Max(1, State.TurnsTaken) : State.TurnsTaken;
        // The cast cuts the seconds before the multiplication: 12.7 seconds become 12000 here,
        // while the leaderboard time keeps 12700.
        info.completionStats = new(turns, (long)Clock.Elapsed.TotalSeconds * 1000);
        info.LeaderboardTimeMs = (long)Clock.Elapsed.TotalMilliseconds;
        info.CountSummons();
        if (info.BattleConfigKey == GuildBossConfigKey) info.guildBossDamageData = MeasureDamageToBoss();
        info.status = BattleStatus.Completed;
        // Set last, since it closes the guards: a second call would return before touching the
        // stored times.
        info.result = result;
    }

    /// Restores the health of the player's party at the end of a battle, whatever the result is.
    void HealParty()
    {
        if (battle.BattleInfo.result == BattleInfoResult.NotSet) return;
        foreach (var character in battle.BattleInfo.localPlayerStartingArmy) character.FullHeal();
    }

    GuildBossDamageData MeasureDamageToBoss()
    {
        var info = battle.BattleInfo;
        // The boss is looked up in the starting army by BaseId to get its MaxHealth. Without a
        // match an error is logged and the battle is still completed, with default data.
        if (info.enemyPlayerStartingArmy.Find(enemy => enemy.BaseId == State.BossCharacter?.BaseId) is { } boss)
            return new(State.TotalBossDamageInflicted, State.DidKillBoss, boss.MaxHealth);
        VududuzLogger.LogError($"GetGuildBossDamageData '{info.Title}': no boss found");
        return default;
    }

    void TakeWholePartyAsLost()
    {
        var info = battle.BattleInfo;
        if (info.result != BattleInfoResult.NotSet) return;
        foreach (var character in info.localPlayerStartingArmy) character.Kill();
        // Cleared first, so that characters lost during the battle aren't listed twice.
        info.localPlayerLosses.Clear();
        info.localPlayerLosses.AddRange(info.localPlayerStartingArmy);
    }
}
