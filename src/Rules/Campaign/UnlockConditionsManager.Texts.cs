/*
 * Builds the translated texts that tell the player what a locked feature needs: a player level, a
 * campaign stage, or a castle level and the guild hall. LockedFeatureTooltipText looks for the
 * condition in the same order as IsUnlocked, so the text names the condition that really decides.
 * Apart from GetLockedDataForRovuvodeCategory, the methods don't check whether the feature is
 * still locked, so callers must do that.
 */
using Game.Dungeons;
using Game.StaticData.Colors;
using Infrastructure.Localization;

namespace Game.Campaign;

public sealed partial class UnlockConditionsManager
{
    public string? LockedFeatureTooltipText(UnlockItemType unlockItemType, string? featureName = null, bool isMultiline = false, bool isShortFormat = false)
    {
        if (unlockItemType == UnlockItemType.Guilds) return GuildHallText();
        if (byLevel.TryGetValue(unlockItemType, out var level)) return UnderName(LevelText(level, isShortFormat, isMultiline), featureName);
        return LockedTooltipText(UnlockStageId(unlockItemType), featureName);
    }

    /// <summary>
    /// Returns null if no stage is found for the ID. The prefix goes before the name: prefix P and
    /// name N give P and the coloured N on one line, with the requirement below.
    /// </summary>
    public string? LockedTooltipText(string? stageId, string? unlockingObjectName = null, bool isShortFormat = false, string? prefix = null)
    {
        if (stages.GetDescriptorByStageId(stageId) is not { DisplayName: var number }) return null;
        var text = isShortFormat ? $"{"General.Stage".Translate()} {number}" : "General.CompleteStageToUnlock".Translate(("stageNumber", number));
        return (string.IsNullOrEmpty(prefix) ? "" : $"{prefix} ") + UnderName(text, unlockingObjectName);
    }

    public string? LockedKingdomStructureText(string? stageId) =>
        stages.GetDescriptorByStageId(stageId) is { } stage ? "Unlocks.Story".Translate(("stageNumber", stage.DisplayName)) : null;

    /// <summary>
    /// A feature without a stage condition, such as one unlocked by level alone, gives an empty
    /// text.
    /// </summary>
    public string KingdomStructureUnlockRequirementText(UnlockItemType unlockItemType)
        => LockedTooltipText(UnlockStageId(unlockItemType), isShortFormat: true) ?? "";

    public (bool IsLocked, string? LockedText) GetLockedDataForRovuvodeCategory(RovuvodeCategory category)
    {
        var level = category switch
        {
            RovuvodeCategory.DragonFood => GetUnlockLevel(UnlockItemType.Dragons),
            RovuvodeCategory.Accessories => GetUnlockLevel(UnlockItemType.AccessoriesRovuvode),
            _ => -1,
        };
        // A level of -1 means that no level is required, so the category is open and has no text.
        // Otherwise the text is returned even if the category is open: with level 12 needed, a
        // player on 11 is locked out and one on 12 is not.
        return level < 0 ? (false, null) : (players.LocalPlayer!.Level < level, LevelText(level, isShortFormat: false, isMultiline: false));
    }

    string GuildHallText()
    {
        var hall = empireConfig.Value.GuildHallInstance;
        var needed = empireConfig.Value.GetLevelRequiredToUnlockStructure(hall);
        // Without a player the castle level counts as 0. If level 5 is needed, a castle on 4 gets
        // the level requirement, and one on 5 is told to construct the hall.
        return (players.LocalPlayer?.data.EmpireData.GetCastleLevel() ?? 0) < needed
            ? $"{"General.UnlocksAt".Translate()} {"Empire.Zone.UnlockLabel".Translate(("castleLevel", needed))}"
            : "Empire.Unlock.ByConstructing".Translate(("structureName", hall.GetLocalizedName()));
    }

    static string LevelText(int level, bool isShortFormat, bool isMultiline) =>
        $"{(isShortFormat ? "" : "General.UnlocksAt".Translate() + (isMultiline ? '\n' : ' '))}{"General.PlayerLevel".Translate()} {level}";

    /// <summary>
    /// A null name leaves out the coloured first line.
    /// </summary>
    static string UnderName(string text, string? name) => name == null ? text : $"<color={GameColors.CommonColorPalette.Gold}>{name}</color>\n{text}";
}
