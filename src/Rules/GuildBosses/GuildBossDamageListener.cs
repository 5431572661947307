using Game.Battles.Flow;
using Game.Characters;

namespace Game.GuildBosses;

/// Writes down what the boss has lost so far, for the case that the game ends before the battle.
public sealed class GuildBossDamageListener(BattleEngineUtils battle, IGuildBossBattles guildBosses) : IBattleListener
{
    public void OnBattleStarted()
    {
        if (battle.BattleInfo.BattleConfigKey != GuildBossStages.ConfigKey) return;
        var state = battle.BattleState;
        state.OnBossDamageTaken += damage => guildBosses.UpdateBossDamage(damage, state.DidKillBoss, state.BossCharacter?.MaxHealth ?? 0);
    }
}
