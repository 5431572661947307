using Game.Missions.Templates;

namespace Game.Passes;

/// A place in a pass's list of quests, and the missions that take turns in it.
public sealed class BattlePassMissionSlot
{
    public string label { get; init; } = "";
    public bool isPremium { get; init; }
    public MissionConfigsDataObject missions { get; init; } = new();
}
