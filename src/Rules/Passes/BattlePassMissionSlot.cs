using Game.Missions.Templates;
using Infrastructure.Localization;

namespace Game.Passes;

/// A place in a pass's list of quests, and the missions that take turns in it.
public sealed class BattlePassMissionSlot
{
    /// How hard its missions are: the last word of a text's key.
    public string label { get; init; } = "";

    /// Only who has a paid track takes what these bring.
    public bool isPremium { get; init; }
    public MissionConfigsDataObject missions { get; init; } = new();

    public string Label => label == "" ? "" : $"Pass.{label}".Translate();
}
