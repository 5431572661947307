using Game.Missions.Templates;
using Infrastructure.Localization;

namespace Game.Passes;

/// A slot in a pass's list of quests, with the missions that are used in turn.
public sealed class BattlePassMissionSlot
{
    /// The difficulty of the missions. The last part of a localization key.
    public string label { get; init; } = "";

    /// True if the rewards for the slot's quests can only be collected with a paid track.
    public bool isPremium { get; init; }
    public MissionConfigsDataObject missions { get; init; } = new();

    public string Label => label == "" ? "" : $"Pass.{label}".Translate();
}
