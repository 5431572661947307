using Game.Art;
using Game.Empire;
using Game.Empire.Buildings;

namespace Game.Workshops.Jobs;

/// The texts, icons and colours that differ between the workshops. Keys is the common beginning of the localization keys. Preference is the name of the
/// setting that skips the question before paying diamonds.
public sealed record WorkshopTexts(string Keys, string StartKey, string StopKey,
    string AtOnceKey, string Preference, string Icon, StructureGuidanceType Guidance, RgbColor Bubble)
{
    static readonly WorkshopTexts forge =
        new("Forge", "Craft", "StopCraftingDialog", "InstaCraftDialog", "forge_skip_timer", "anvil", StructureGuidanceType.Forge, 0xFFC27A);
    static readonly WorkshopTexts recruits = new("Tavern.RecruitCenter", "Train", "StopTrainingDialog",
        "InstaFinishDialog", "recruit_center_skip_timer", "heroes", StructureGuidanceType.Train, 0xB8E08A);
    static readonly WorkshopTexts pit =
        new("DragonPit", "Hatch", "StopHatchingDialog", "InstaHatchDialog", "dragon_pit_skip_timer", "egg", StructureGuidanceType.Hatch, 0xC9B2F2);

    public static WorkshopTexts Of(EmpireStructureType building) => building switch
    {
        EmpireStructureType.Forge => forge,
        EmpireStructureType.RecruitmentCenter => recruits,
        _ => pit,
    };

    public string Start => $"{Keys}.{StartKey}";
    public string Title => $"{Keys}.ScreenTitle";
    public BubbleData ReadyBubble => new(Icon, Bubble) { WaitsAtEdge = true };
}
