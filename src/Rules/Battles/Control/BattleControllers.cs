using Game.Battles.Automation;
using Game.Battles.Flow;
using Game.Battles.States;

namespace Game.Battles.Control;

/// Those who may decide in a battle.
public sealed class BattleControllers
{
    public required IBattlePlayerActionManager Automated { get; init; }

    /// Null if both sides play by themselves.
    public IBattlePlayerActionManager? Manual { get; init; }

    /// Leads the player through a tutorial, as long as it has steps.
    public IBattlePlayerActionManager? Scripted { get; init; }

    /// Whether the player lets the auto-battle play.
    public Func<bool> IsAutoBattleEnabled { get; init; } = () => false;

    public static BattleControllers BothAutomated(BattleEngineUtils battle) => new() { Automated = new AutomatedBattlePlayerActionManager(battle) };

    /// Asked again for every turn of a character, so that a switch counts at once.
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
