using Game.Shell;

namespace Game.Battles;

/// Of a quick battle the player sees only this, on the loading screen.
sealed class QuickBattleCounter(BattleEngineUtils battle, ILoadingProgressOverlay overlay) : IBattleListener
{
    public void OnTurnTaken()
    {
        var (info, state) = (battle.BattleInfo, battle.BattleState);
        if (!info.IsQuickBattle) return;
        if (info.IsPortalBattle) overlay.SetQuickBattleEnemiesDefeated(state.EnemyDeadCharacters.Length);
        else overlay.SetQuickBattleDamage(state.TotalBossDamageInflicted);
    }
}
