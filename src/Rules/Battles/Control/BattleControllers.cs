using Game.Battles.Automation;
using Game.Battles.Flow;
using Game.Battles.States;

namespace Game.Battles.Control;

/// The action managers that can control a side of the battle.
public sealed class BattleControllers
{
    public required IBattlePlayerActionManager Automated { get; init; }

    /// The action manager of the human player. Null if both sides are automated.
    public IBattlePlayerActionManager? Manual { get; init; }

    /// The action manager of a tutorial, used as long as the tutorial has steps.
    public IBattlePlayerActionManager? Scripted { get; init; }

    public Func<bool> IsAutoBattleEnabled { get; init; } = () => false;

    public static BattleControllers BothAutomated(BattleEngineUtils battle) => new() { Automated = new AutomatedBattlePlayerActionManager(battle) };

    /// Chooses the manager for the next character's turn, so that switching the auto-battle takes effect immediately.
    public IBattlePlayerActionManager Choose(IBattleState state)
    {
        var isAutomatic = Manual == null || state.IsInstantBattle || IsAutoBattleEnabled();
        if (isAutomatic || Scripted?.HasRemainingScriptedActions == false) Scripted?.OnScriptLeft();
        if (isAutomatic || state.IsEnemyTurn || Automated.HasForcedCharacterTurn || Automated.HasRemainingScriptedActions) return Automated;
        var isScripted = Scripted?.HasRemainingScriptedActions == true;
        Scripted?.SetActive(isScripted);
        Manual!.SetActive(!isScripted);
        return isScripted ? Scripted! : Manual;
    }
}
