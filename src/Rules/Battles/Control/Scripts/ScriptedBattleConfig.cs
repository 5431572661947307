using Game.Battles.Map;
using Game.Tutorials;

namespace Game.Battles.Control.Scripts;

/// A tutorial battle, in which the player can only perform the next step of the script.
public sealed class ScriptedBattleConfig
{
    public bool isSkipAllowed { get; init; }
    public IReadOnlyList<ScriptableBattleAction> actions { get; init; } = [];

    /// True if the player first fights freely and the tutorial's instructions only begin in a later wave of the battle.
    public bool StartsWithFreePlay => actions is [{ actionType: ScriptableBattleAction.ActionType.FreePlayTillNextWave }, ..];
}

public sealed class ScriptableBattleAction
{
    public enum ActionType
    {
        SelectCharacter,
        Move,
        PerformAction,
        SelectAbility,
        PerformAllyAction,
        DialogOnly,
        CharacterInfoAbility,
        SelectEnemyCharacter,
        FreePlayTillNextWave,
        ClassDiagram,
        SkipTurn,
        AutoBattleButton,
    }

    public ActionType actionType { get; init; }

    /// The index of the character who must act in this step of a tutorial battle. abilityIndex is that of the ability he must use.
    public int characterIndex { get; init; }
    public int abilityIndex { get; init; }
    public GridPosition position { get; init; }
    public IReadOnlyList<StoryState> dialog { get; init; } = [];

    public bool isGuaranteedKillAction { get; init; }
    public bool shouldHideSkills { get; init; }

    /// True if a tutorial that the player has skipped can continue at this step.
    public bool isCheckpoint { get; init; }
    public UnlockConditionOnSkip unlockCondition { get; init; }

    public bool IsPositionAction => actionType is ActionType.SelectCharacter or ActionType.Move or ActionType.PerformAction or ActionType.PerformAllyAction
        or ActionType.SelectEnemyCharacter;

    /// True for steps of a tutorial battle in which the player only reads something.
    public bool IsToRead => actionType is ActionType.SelectEnemyCharacter or ActionType.CharacterInfoAbility or ActionType.ClassDiagram
        or ActionType.DialogOnly;

    public readonly record struct UnlockConditionOnSkip(bool shouldCheck, int characterIndex, int abilityIndex);
}
