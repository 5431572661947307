using Game.Missions.Templates;
using Infrastructure.Localization;

namespace Game.Passes;

/// A slot in a pass's list of quests, with the missions that are used in turn.
public sealed class BattlePassMissionSlot
{
    /// The difficulty of the missions in this slot of a pass's quest list, as the last part of a localization key. Empty if none is shown.
    public string label { get; init; } = "";

    /// True if the rewards for the pass quests in this slot can only be collected with a paid track.
    public bool isPremium { get; init; }
    public MissionConfigsDataObject missions { get; init; } = new();

    public string Label => label == "" ? "" : $"Pass.{label}".Translate();
}
