namespace Game.Battles.Control;

/// Whoever decides for a side: the player, a tutorial's script or the auto-battle.
public interface IBattlePlayerActionManager
{
    /// Needs nobody at the screen.
    bool IsAutomated { get; }

    /// What comes next is written already, such as by a tutorial.
    bool HasRemainingScriptedActions => false;

    /// A character must act now, without its player.
    bool HasForcedCharacterTurn => false;

    /// Chooses the acting character, too.
    ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken);

    void OnTurnStarted() { }
    void OnTurnEnded() { }
    void SetActive(bool active) { }

    /// Its script has run out, or the auto-battle took over.
    void OnScriptLeft() { }
}
