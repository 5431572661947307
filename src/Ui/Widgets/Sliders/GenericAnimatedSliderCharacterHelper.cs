using Game.Characters;
using Game.StaticData.Colors;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Widgets.Sliders.GenericAnimatedSliderViewModel;

namespace Game.Widgets.Sliders;

public static class GenericAnimatedSliderCharacterHelper
{
    /// The state of a bar for a character's experience towards the next level. If there is no next level, a full bar with the text that the highest level or
    /// the current limit is reached.
    public static State GetDefaultStateForCharacterXp(ICharacter? character)
    {
        if (character is null)
        {
            VududuzLogger.LogReportedError("Trying to create a slider state for a null character");
            return default;
        }
        var xp = GameColors.CommonColorPalette.Xp;
        var pale = xp with { A = 128 };
        return character.HasMoreLevels
            ? new(0, character.ExperienceForNextLevel, character.ExperienceTowardsNextLevel, xp, 0, pale, textFormat: DEFAULT_TEXT_FORMAT)
            : new(0, 1, 1, xp, 0, pale, textFormat: (character.Level >= character.HighestLevel ? "General.MaxLevel" : "General.LevelLimit").Translate());
    }
}
