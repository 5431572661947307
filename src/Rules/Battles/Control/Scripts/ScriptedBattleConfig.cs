using Game.Battles.Map;
using Game.Tutorials;

namespace Game.Battles.Control.Scripts;

/// A battle that teaches: the player can do nothing but the next step.
public sealed class ScriptedBattleConfig
{
    public bool isSkipAllowed { get; init; }
    public IReadOnlyList<ScriptableBattleAction> actions { get; init; } = [];

    /// True if the first lesson comes only with a later wave.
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

    /// The character and the ability that are to be used, by their places in the lists.
    public int characterIndex { get; init; }
    public int abilityIndex { get; init; }
    public GridPosition position { get; init; }
    public IReadOnlyList<StoryState> dialog { get; init; } = [];

    public bool isGuaranteedKillAction { get; init; }
    public bool shouldHideSkills { get; init; }

    /// If the player skips the lesson, it goes on here.
    public bool isCheckpoint { get; init; }
    public UnlockConditionOnSkip unlockCondition { get; init; }

    public bool IsPositionAction => actionType is ActionType.SelectCharacter or ActionType.Move or ActionType.PerformAction or ActionType.PerformAllyAction
        or ActionType.SelectEnemyCharacter;

    /// The player only looks at something.
    public bool IsToRead => actionType is ActionType.SelectEnemyCharacter or ActionType.CharacterInfoAbility or ActionType.ClassDiagram
        or ActionType.DialogOnly;

    public readonly record struct UnlockConditionOnSkip(bool shouldCheck, int characterIndex, int abilityIndex);
}
