using System.Diagnostics;
using Engine;
using Game.Battles.Flow;
using Game.Shell;

namespace Game.Battles;

/// Shows the progress of a quick battle on the loading screen.
sealed class QuickBattleProgressPresenter(BattleEngineUtils battle, ILoadingProgressOverlay overlay, FrameLoop loop) : IBattleListener
{
    const double INSTANT_BATTLE_FRAME_BUDGET_SECONDS = 1 / 60.0;

    readonly Stopwatch sinceLastFrame = new();

    public void OnBattleStarted() => sinceLastFrame.Restart();

    /// Lets a frame pass at regular intervals while a quick battle is calculated, so that the loading screen stays animated.
    public async ValueTask YieldForInstantBattleUiIfNeeded(CancellationToken cancellationToken)
    {
        if (sinceLastFrame.Elapsed.TotalSeconds < INSTANT_BATTLE_FRAME_BUDGET_SECONDS) return;
        await loop.Next(cancellationToken);
        sinceLastFrame.Restart();
    }

    public void OnTurnTaken()
    {
        var (info, state) = (battle.BattleInfo, battle.BattleState);
        if (!info.IsQuickBattle) return;
        if (info.IsPortalBattle) overlay.SetQuickBattleEnemiesDefeated(state.EnemyDeadCharacters.Length);
        else overlay.SetQuickBattleDamage(state.TotalBossDamageInflicted);
    }
}
