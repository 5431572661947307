using Game.Battles.Flow;
using Game.Characters;

namespace Game.GuildBosses;

/// Saves the damage after each hit, in case the game is closed before the battle ends.
public sealed class GuildBossDamageListener(BattleEngineUtils battle, IGuildBossBattleService guildBosses) : IBattleListener
{
    public void OnBattleStarted()
    {
        if (battle.BattleInfo.BattleConfigKey != GuildBossStageFactory.ConfigKey) return;
        var state = battle.BattleState;
        state.OnBossDamageTaken += damage => guildBosses.UpdateBossDamage(damage, state.DidKillBoss, state.BossCharacter?.MaxHealth ?? 0);
    }
}
