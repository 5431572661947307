namespace Game.Battles.Control;

/// Chooses the actions of one side in a battle: by the player's input, by a tutorial's script, or by the auto-battle.
public interface IBattlePlayerActionManager
{
    /// True if this side's actions in the battle aren't chosen by a human.
    bool IsAutomated { get; }

    /// True if a tutorial's script has more steps.
    bool HasRemainingScriptedActions => false;

    /// True if a character is controlled by a status and must act now.
    bool HasForcedCharacterTurn => false;

    /// Chooses the next action, including who acts.
    ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken);

    void OnTurnStarted() { }
    void OnTurnEnded() { }
    void SetActive(bool active) { }

    /// Called when the tutorial's script has run out, or when the auto-battle has taken over.
    void OnScriptLeft() { }
}
