namespace Game.Battles.Control;

/// Whoever decides for a side: the player, a tutorial's script or the auto-battle.
public interface IBattlePlayerActionManager
{
    /// True if it decides without a human.
    bool IsAutomated { get; }

    /// True if a script, such as a tutorial's, has more steps.
    bool HasRemainingScriptedActions => false;

    /// True if a character must act now without its player's decision.
    bool HasForcedCharacterTurn => false;

    /// Also chooses the acting character.
    ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken);

    void OnTurnStarted() { }
    void OnTurnEnded() { }
    void SetActive(bool active) { }

    /// Called when the script has run out, or the auto-battle has taken over.
    void OnScriptLeft() { }
}
