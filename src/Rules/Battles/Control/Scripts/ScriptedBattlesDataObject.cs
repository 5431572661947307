using Game.Tutorials;
using Infrastructure.Content;

namespace Game.Battles.Control.Scripts;

[Table("battles/scripted-battles.json")]
public sealed class ScriptedBattlesDataObject
{
    public IReadOnlyList<ScriptedBattleData> scriptedBattleData { get; init; } = [];

    public ScriptedBattleData? GetScriptedBattleData(string stageId) => scriptedBattleData.FirstOrDefault(battle => battle.stageId == stageId);
}

public sealed class ScriptedBattleData
{
    public required string stageId { get; init; }
    public required ScriptedBattleConfig battleConfig { get; init; }
    public ScriptedBattleTutorialConfig tutorialConfig { get; init; } = new();

    /// The script of the tutorial battle is used only if the party consists of these heroes in this order. Empty for any party.
    public IReadOnlyList<int> validParty { get; init; } = [];
}

public sealed class ScriptedBattleTutorialConfig
{
    public bool isTutorialEnabled { get; init; } = true;
    public TutorialType tutorialType { get; init; }
}
